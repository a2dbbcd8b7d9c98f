using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

// Shows where in the harbour that waits which a new level has opened: a few words, and the button itself.
public sealed class Popup_LobbyContentsOpen : PopupViewController
{
    readonly Spotlight _light;
    readonly StoryDialogue _dialogue;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        Guide(CV_DataManager.Instance.unlockContentsType);
    }

    void Guide(int content)
    {
        string? button = (eContentsUnlockCode)content switch
        {
            eContentsUnlockCode.PartnerFishing => "Button_PartnerFishing",
            eContentsUnlockCode.ItemTrade => "Button_ItemTrade",
            eContentsUnlockCode.GradeShop => "Button_GradeShop",
            eContentsUnlockCode.MasterCup => "Button_MasterCup",
            _ => null,
        };
        _dialogue.Begin();
        _dialogue.Say(TutorialGuide.Line($"Contents_Lock_LobbyGuide_{content}", "happy", 2, eTextCategory.ContentsUnlock));
        if (button != null) _light.PointAt(button, isPressed: true);               // can be pressed at once
    }

    // The harbour tells when a button was used.
    public void OnBtnNext()
    {
        CV_DataManager.Instance.unlockContentsType = 0;
        GoOn();
    }

    protected override void OnLateUpdate() => _dialogue.MakeWayFor(_light);

    void OnTap()
    {
        if (!_dialogue.Advance()) return;
        if (_light.WantsPress) _light.Hint();
        else OnBtnNext();
    }

    public override void OnBackKey() => OnTap();
    public override void OnEnterKey() => OnTap();

    public override void ShowSample()
    {
        Guide((int)eContentsUnlockCode.GradeShop);
    }
}
