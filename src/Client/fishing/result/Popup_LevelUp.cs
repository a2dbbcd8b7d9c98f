using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>Celebrates that the player has reached a new level, and then tells one after the other what that level opens.</summary>
public sealed class Popup_LevelUp : PopupViewController
{
    readonly Label textNowLevel, _newWaters;
    readonly Widget _badge, _rays;
    readonly Button btnTrans;

    int oldPlayerLevel, nowplayerlevel;

    static CV_DataManager Data => CV_DataManager.Instance;

    public void Open(int oldPlayerLevel, int oldTier, Action? didOk)
    {
        this.oldPlayerLevel = oldPlayerLevel;
        nowplayerlevel = Data.playerData.PlayerLevel.CurrentValue;
        Next = didOk;
        FacebookWrapper.Instance.LogEvent(eFacebookEventType.Level, eFacebookEventParam.Achieve_Level, nowplayerlevel);
        GameIoc.PartnerViewModel.CheckLevelUpFishbowles();
        _newWaters.Text = "";
        if (TableData.Instance.GetTier(Data.playerData.GetPlayerTier()) is { } tier && nowplayerlevel >= tier.UnlockLv && oldTier < tier.Index)
        {
            GameIoc.PlayerViewModel.SetStageTierLock(true);
            _newWaters.Text = NewWaters(tier.Index);
        }
        Celebrate();
        this.PressUnattended(BtnOk, eGlobal.AUTO_LEVEL_UP_CLOSE_TIME);
    }

    static string NewWaters(int tier) => CV_Localization.GetText($"Tier_Unlock_Popup_Effect_Desc_{tier}", eTextCategory.Tier);

    // Lets the old level give way to the new one. Only then does the button work.
    void Celebrate()
    {
        CV_Sound.Instance.PlayEffect(eSound.Jingle_Levelup_Player);
        btnTrans.Interactable = false;
        Tween.Kill(_badge.Object);
        Tween.Kill(_rays.Object);
        _badge.Scale = System.Numerics.Vector2.One;
        textNowLevel.Text = $"{oldPlayerLevel}";
        Tween.Spin(_rays.Object, new(0, 0, -360), 24).Loop();
        Tween.Sequence(_badge.Object)
            .Wait(0.5f)
            .Append(Tween.Scale(_badge.Object, 0.4f, 0.15f, Ease.InQuad).OnDone(() => textNowLevel.Text = $"{nowplayerlevel}"))
            .Append(Tween.Scale(_badge.Object, 1, 0.7f, Ease.OutElastic))
            .OnDone(() => btnTrans.Interactable = true);
    }

    void BtnOk()
    {
        Queue<int> unlocked = new(
            from row in TableData.Instance.Contentsunlock
            where row.ContentsUnlockCondType == 1 && oldPlayerLevel < row.ContentsUnlockCondCount && row.ContentsUnlockCondCount <= nowplayerlevel
            orderby row.ContentsUnlockCondCount
            select row.ContentsCode);
        var didOk = Next;
        if (unlocked.Count > 0) Next = () => OpenUnLockContents(unlocked, didOk);
        else if (nowplayerlevel == CV_Define.REVIEW_LEVEL) Next += AskForReview;
        GoOn();
    }

    // Tells of the new things one after the other. The last one is remembered, so that the player can be led to it in the harbour.
    static void OpenUnLockContents(Queue<int> unlocked, Action? didOk)
    {
        int content = unlocked.Dequeue();
        if (unlocked.Count == 0) Data.unlockContentsType = content;
        FlowNavigationHelper.PushPopup<Popup_MissionRewardReceiveNotify>(ePopupUi.Popup_MissionRewardReceiveNotify)
            .Announce(
                CV_Localization.GetText($"Contents_Unlock_{content}", eTextCategory.ContentsUnlock),
                unlocked.Count == 0 ? didOk : () => OpenUnLockContents(unlocked, didOk));
    }

    // Asks for a review, if the game has a page on which to leave one.
    static void AskForReview()
    {
        if (CV_App.Instance.Build.MarketUrl == "") return;
        CV_PopupManager.Open(ePopupType.ButtonType2, CV_Localization.GetText("Popup_Review_Info", eTextCategory.Popup), CV_App.Instance.GoUpdate,
            title: CV_Localization.GetText("Popup_Review_Title", eTextCategory.Popup));
    }

    void OnTapAnywhere()
    {
        if (btnTrans.Interactable) BtnOk();
    }

    public override void Hide()
    {
        base.Hide();
        Tween.Kill(_badge.Object);
        Tween.Kill(_rays.Object);
    }

    public override void ShowSample()
    {
        textNowLevel.Text = "14";
        _newWaters.Text = NewWaters(3);
    }
}
