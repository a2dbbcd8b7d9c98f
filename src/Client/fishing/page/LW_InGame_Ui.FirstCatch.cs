using Brinecast.Engine;

namespace Brinecast.Client;

// Who has never landed a fish hears from the partner what to do. The lessons will do that better.
partial class LW_InGame_Ui
{
    static bool IsFirstCatch => Data.IsStagePlay && !Data.CheckAutoPlay() && Data.playerData.GetTotalPlayerExp() == 0 && !Templates.Current.Has(nameof(ePopupUi.Popup_TutorialChapter));

    // Both until the next turn of the play.
    void TellHowToCast() => Teach("TutorialStory_10031", 0);
    void TellToHold() => Teach("TutorialStory_10051", 0);
    void TellWhenToLetGo() => Teach("TutorialStory_20031", 6);

    void Teach(string key, float seconds)
    {
        if (IsFirstCatch) SetPartnerNotice(CV_Localization.GetText(key, eTextCategory.TutorialStory), 1, seconds);
    }
}
