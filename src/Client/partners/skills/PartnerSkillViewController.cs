/*
 * Fills three lists with lessons from PartnerLessons and opens the popup that explains the one
 * touched. Show and OnForeground both end in Refresh, so the lists are built anew when a popup
 * above this one closes. A lesson is handed on as its place in its list, so the popup must build
 * its lessons in the same order.
 */
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>Lists all skills of the selected partner: the passive ones, the active one that the player starts, and the auto skill.</summary>
public sealed class PartnerSkillViewController : PartnerRoomPopup
{
    readonly ScrollList _passive, _active, _auto;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        Ask(eNpcAniValue.look_loop);
        _passive.Scroll = _active.Scroll = _auto.Scroll = 0;
        Refresh();
    }

    public override void OnForeground(string closedName) => Refresh();

    void Refresh()
    {
        _passive.Update(PartnerLessons.Passive());
        _active.Update(PartnerLessons.Skill(ePartnerSkillType.ActiveSkill));
        _auto.Update(PartnerLessons.Skill(ePartnerSkillType.AutoSkill));
    }

    void OnPassive(object lesson) => Open(ePopupUi.Popup_PartnerPassiveInfo, new() { ["index"] = PlaceOf(lesson, _passive) });
    /// <summary>
    /// Place 3 is sent as "buff" with "select_index" 2, and the detail popup adds 1 again to open
    /// lesson 3.
    /// </summary>
    void OnActive(object lesson) => OpenDetail(ePartnerSkillType.ActiveSkill, PlaceOf(lesson, _active));
    void OnAuto(object lesson) => OpenDetail(ePartnerSkillType.AutoSkill, PlaceOf(lesson, _auto));

    /// <summary>
    /// Compares references, so the lesson must come from the list as it is now. First throws if it
    /// isn't there.
    /// </summary>
    static int PlaceOf(object lesson, ScrollList list) => list.Items.Index().First(item => item.Item == lesson).Index;

    // The list begins with the skill itself, at place 0. The extras follow.
    static void OpenDetail(ePartnerSkillType type, int place) =>
        Open(ePopupUi.Popup_PartnerSkillDetail, place == 0
            ? new() { ["skill_type"] = type }
            : new() { ["skill_type"] = type, ["buff"] = true, ["select_index"] = place - 1 });

    static void Open(ePopupUi popup, Parameters parameters)
    {
        CV_Sound.Instance.PlayUiButtonSound();
        FlowNavigationHelper.PushPopup(popup, parameters);
    }

    public override void ShowSample()
    {
        PartnerSample.Fill();
        Refresh();
    }
}
