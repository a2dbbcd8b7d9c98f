/*
 * Lets a partner speak a line picked by level through a StoryDialogue. Begin clears the dialogue,
 * Say starts the line, and only then is the time to close worked out.
 */
using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>What the partner says about a new level.</summary>
public sealed class Popup_PartnerLevelUpNoti : PopupViewController
{
    readonly StoryDialogue _dialogue;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        var partner = parameters.GetValueOrDefault("partner", GameIoc.PartnerViewModel.GetSelectedPartner())!;
        _dialogue.Begin();
        Say(partner.PartnerIndex, TableData.Instance.Partnerlevelupnoti
            .FirstOrDefault(row => row.Minlevel <= partner.Level && partner.Level <= row.Maxlevel));
        // TimeToRead belongs to the line just begun, so it is read after Say. With 3 seconds set
        // and 5 needed, the popup waits 5.
        this.PressUnattended(GoOn, MathF.Max(CV_App.Instance.GetGlobal(CV_Enum.eGlobal.ADD_REWARD_POPUP_CLOSE_TIME), _dialogue.TimeToRead));
    }

    void Say(int partner, tb_Partnerlevelupnoti? line)
    {
        // Without a row or story the box stays hidden, TimeToRead is 0 and the first tap closes.
        if (line is { StoryId: > 0 })
            _dialogue.Say(new(
                CV_Localization.GetText($"Partner_LevelUp_Dialogue_{partner}_{line.StoryId}", eTextCategory.Partner),
                new(partner, line.NpcFace, line.NpcAni)));
    }

    void OnBtnNext()
    {
        // While letters still appear, a tap or the back key only completes the text.
        if (_dialogue.Advance()) GoOn();
    }

    public override void OnBackKey() => OnBtnNext();

    public override void ShowSample()
    {
        _dialogue.Begin();
        Say(70001, TableData.Instance.Partnerlevelupnoti.First());
    }
}
