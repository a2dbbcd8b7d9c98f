using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>
/// Leads the player to what a new level has opened in the harbour: after a few words it lights the buttons to press, one after the other.
/// </summary>
public sealed class Popup_LobbyContentsOpen : PopupViewController
{
    readonly Spotlight _light;
    readonly StoryDialogue _dialogue;

    string[] _way = [];                                  // the names of the buttons to press
    int step;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        Guide(CV_DataManager.Instance.unlockContentsType);
    }

    void Guide(int content)
    {
        step = 0;
        _way = (eContentsUnlockCode)content switch
        {
            eContentsUnlockCode.PartnerFishing => ["Button_PartnerFishing"],
            eContentsUnlockCode.ItemTrade => ["Button_Menu", "Button_ItemTrade"],
            eContentsUnlockCode.GradeShop => ["Button_GradeShop"],
            eContentsUnlockCode.MasterCup => ["Button_MasterCup"],
            _ => [],
        };
        _light.PointAt(null, isPressed: false);
        _dialogue.Begin();
        _dialogue.Say(TutorialGuide.Line("Contents_Lock_LobbyGuide", content, "happy", 2, eTextCategory.ContentsUnlock));
        _dialogue.Advance();                             // shows the whole text at once
    }

    /// <summary>The harbour calls this, too, when one of its buttons was pressed.</summary>
    public void OnBtnNext()
    {
        if (step < _way.Length)
        {
            _dialogue.Begin();
            _light.PointAt(_way[step++], isPressed: true);
            return;
        }
        CV_DataManager.Instance.unlockContentsType = 0;
        GoOn();
    }

    void OnTap()
    {
        if (_light.WantsPress) _light.Hint();
        else OnBtnNext();
    }

    public override bool IsCloseableAsBackKey() => false;
    public override void OnEnterKey() => OnTap();

    public override void ShowSample() => Guide((int)eContentsUnlockCode.GradeShop);
}
