using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// All missions of these waters are done, which is one of their three stars.
public sealed class Popup_StageClear : PopupViewController
{
    readonly Widget _star, _next;
    readonly Label _nextText, _comes;

    tb_Stage? _nextStage;

    public void Open(Action? didOk)
    {
        Next = didOk;
        CV_Sound.Instance.PlayEffect(CV_Enum.eSound.Jingle_Levelup_Player);
        _star.Scale = default;
        Tween.Scale(_star.Object, 1, 0.6f, Ease.OutBack).After(0.2f);
        ShowWay();
        this.PressUnattended(OnBtnOk, CV_Enum.eGlobal.AUTO_LEVEL_UP_CLOSE_TIME);
    }

    // Where the story goes on, or what that takes.
    void ShowWay()
    {
        var player = CV_DataManager.Instance.playerData;
        _nextStage = TableData.Instance.GetStageToList().Find(stage => stage.Index > (player.GetTbStage()?.Index ?? CV_Define.FIRST_MAP_INDEX) && !SelectMapListUnit.IsAnnounced(stage));
        bool isOpen = _nextStage?.TierMatch <= player.GetPlayerTier();
        (_next.Active, _comes.Active) = (isOpen, _nextStage != null && !isOpen);
        if (_nextStage is not { } next) return;
        _nextText.Text = CV_Localization.Format("InGame_StageClear_Next", eTextCategory.InGame, next.GetName());
        _comes.Text = SelectMapListUnit.TellLevel(next) + "\n" + CV_Localization.GetText("InGame_StageClear_Learn", eTextCategory.InGame);
    }

    void OnBtnNext()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        SelectMap_Ui.GoTo(_nextStage!.Index);
    }

    void OnBtnOk()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        GoOn();
    }

    public override void OnBackKey() => OnBtnOk();

    public override void ShowSample() => Open(null);
}
