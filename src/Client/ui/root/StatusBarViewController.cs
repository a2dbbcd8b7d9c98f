using System.Collections;
using Brinecast.Contract;
using Brinecast.Engine;
using R3;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>The player's level, money and hooks in the top bar. It also counts down to the next hook, and then adds it.</summary>
public sealed class StatusBarViewController : View
{
    const int LeastToRoll = 61;                          // from this gain on a number counts up; smaller gains are shown at once
    const float RollTime = 1;

    readonly Widget _profile;
    readonly Label _playerLevelLabel, _expLabel, _pearlLabel, _coinLabel, _coralLabel, _hookMeLabel, _hookLimitLabel, _hookTimeLabel, _vipLevelLabel;
    readonly Bar _expGaugeImage;
    readonly PlayerPicture _playerImage;
    readonly Picture _vipImage;
    Routine? _hookCharge;
    bool _isBound;

    static PlayerViewModel Player => GameIoc.PlayerViewModel;

    /// <summary>Shows the player's data and follows its changes. Each login has to call it, as it brings new view models.</summary>
    public void BindingReactive()
    {
        var data = CV_DataManager.Instance.playerData;
        DisposableManager.Dispose(this);
        _isBound = true;
        Watch(data.PlayerLevel, level => _playerLevelLabel.Text = $"{level}");
        Roll(eConsumeItem.Pearl, _pearlLabel);
        Roll(eConsumeItem.Coin, _coinLabel);
        Roll(eConsumeItem.Coral, _coralLabel);
        Watch(Player.GetConsumeItemReactive(eConsumeItem.Hook)!, _ => RefreshHook());
        Watch(Player.MaxHook, _ => RefreshHook());
        Watch(data.PlayerExp, _ => RefreshPlayerExp());
        Watch(data.PlayerMaxExp, _ => RefreshPlayerExp());
        Watch(GameIoc.MyProfileViewModel.Level, RefreshVip);
        _playerImage.ShowMine();

        void Watch<T>(Observable<T> value, Action<T> show) => DisposableManager.Add(this, value.Subscribe(show));

        void Roll(eConsumeItem currency, Label label)
        {
            int shown = 0;
            Watch(Player.GetConsumeItemReactive(currency)!, amount =>
            {
                SetAnimatingNumber(label, shown, amount);
                shown = amount;
            });
        }
    }

    /// <summary>Shows all numbers again, as each language writes them in its own way.</summary>
    public void ShowLanguage()
    {
        if (_isBound) BindingReactive();
    }

    public void SetActiveProfile(bool isActive) => _profile.Active = isActive;

    void SetAnimatingNumber(Label label, int from, int to)
    {
        Tween.Kill(label);                               // or the animation of an older change would write its number last
        if (to - (long)from < LeastToRoll || !Object.IsActive) label.Text = $"{to}";
        else Tween.Value(label, 0, 1, RollTime, t => label.Text = $"{from + (long)((to - (double)from) * t)}").Unscaled();
    }

    void RefreshPlayerExp()
    {
        var data = CV_DataManager.Instance.playerData;
        int needed = data.GetNeededExp();
        float share = needed > 0 ? Math.Clamp(data.GetNowPlayerExp() / (float)needed, 0, 1) : 1;
        _expGaugeImage.Value = share;
        _expLabel.Text = needed > 0 ? Numbers.Percent(share * 100, "F1") : Max;
    }

    void RefreshVip(int gradeLevel)
    {
        _vipImage.Source = ResourceHelper.GradeTitleName(gradeLevel);
        var grades = TableData.Instance.UserGradeLevel;
        var grade = grades.GetItemByGradeLevel(gradeLevel) ?? grades.Objects.FirstOrDefault();
        _vipLevelLabel.Key = $"{eTextCategory.UserGrade}/UserGrade_Name_{grade?.UsergradeNumber}";
    }

    static string Max => CV_Localization.GetText("OnlyEn_MAX", eTextCategory.OnlyEn);

    // ---- hooks ----

    public void RefreshHook()
    {
        (_hookMeLabel.Text, _hookLimitLabel.Text) = ($"{Player.GetHook()}", $"/{Player.MaxHook.CurrentValue}");
        _hookCharge?.Stop();
        if (Player.IsMaxHook() || CV_Define.HOOK_CHARGE_TIME < 1) _hookTimeLabel.Text = Max;
        else
        {
            ShowHookChargeTime();
            _hookCharge = CV_UiManager.Instance.StartRoutine(UpdateHookCharge());
        }
    }

    void ShowHookChargeTime() => _hookTimeLabel.Text = $"{Player.hookChargeRemainTime / 60}:{Player.hookChargeRemainTime % 60:D2}";

    // Counts real seconds, and runs on CV_UiManager: so it goes on while a play is paused or slowed, and while the bar is hidden.
    IEnumerator UpdateHookCharge()
    {
        do
        {
            yield return Wait.RealSeconds(1);
            Player.hookChargeRemainTime--;
            ShowHookChargeTime();
        }
        while (Player.hookChargeRemainTime > 0);

        // The new countdown is a second shorter than the server's. The server's own number comes with its next reply about the player.
        Player.hookChargeRemainTime = CV_Define.HOOK_CHARGE_TIME - 1;
        Player.AddConsumeItem(eConsumeItem.Hook, 1);     // this calls RefreshHook, which starts the next countdown
    }

    // ---- buttons ----

    void GotoShop(CurrencyShelf shelf)
    {
        CV_Sound.Instance.PlayUiButtonSound();
        ShopViewController.GoTo(ShopType.Currency, (int)shelf);
    }

    void OnBtnVip()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_MyProfile);
    }

    public override void ShowSample()
    {
        (_playerLevelLabel.Text, _expLabel.Text) = ("27", Numbers.Percent(62.3));
        _expGaugeImage.Value = 0.623f;
        _vipLevelLabel.Text = CV_Localization.GetText("UserGrade_Name_8", eTextCategory.UserGrade);
        (_coinLabel.Text, _pearlLabel.Text, _coralLabel.Text) = ("1284500", "1280", "640");
        (_hookMeLabel.Text, _hookLimitLabel.Text, _hookTimeLabel.Text) = ("7", "/10", "3:12");
    }
}
