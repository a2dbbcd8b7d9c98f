/*
 * Checks that the words and popups about partner skills and cheers agree with the tables and with
 * the game's state. The first test gives hand-made rows to PartnerSkillText and needs no popup.
 * The other two act like a player: they push a popup, wait for it, press its buttons by name, and
 * let the host run where a reply or a redraw has to arrive before the next check.
 */
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Tests;

public sealed class PartnerSkillTests : LobbyTest
{
    static PartnerViewModel Partners => GameIoc.PartnerViewModel;

    [Fact]
    public void The_words_for_a_skill_say_what_the_fight_does_with_it()
    {
        // The expected sentences contain these numbers, so the table rows are overwritten first: a
        // ratio of 70, a time of 6, and a damage of 60 for effect 1 and 200 for the others.
        foreach (var effect in TableData.Instance.StatusEffectDef) (effect.Ratio, effect.Time, effect.Damage) = (70, 6, effect.Index == 1 ? 60 : 200);
        string Active(int index, int damage, int effect = 0, int second = 0) =>
            PartnerSkillText.OfSkill(
                new() { SkillIndex = index, damage = damage, Statuseffect1 = effect, Statuseffect2 = second },
                ePartnerSkillType.ActiveSkill);
        string Auto(int damage, params float[] abilities) =>
            PartnerSkillText.OfSkill(
                new() { SkillIndex = 1213, damage = damage, skillTimeMin = 10, skillTimeMax = 16, Abilities = abilities },
                ePartnerSkillType.AutoSkill);
        string Extra(int id, float[] abilities) =>
            PartnerSkillText.OfBuff(new() { SkillId = id, Abilities = abilities }, ePartnerSkillType.ActiveSkill);

        Assert.Equal("Damage 2,300", Active(3112, 2300));
        Assert.Equal(
            "Damage 2,800\nDrowsy: 70% chance, it yawns. Damage 200.\nWinded: 70% chance, damage 60 every second for 6 s.",
            Active(2113, 2800, 3, 1));
        // The times make a line of their own only when there is something to tell: with a damage
        // of 0, the same 10 and 16 give an empty text.
        Assert.Equal("Every 10 to 16 seconds\nDamage 500", Auto(500));
        Assert.Equal("", Auto(0));
        // The place in the array decides the meaning, and a zero adds no line. Place 1 is a
        // fraction, so 0.1 reads 10%, place 2 is in percent already, so 5 reads 5%, and place 4 is
        // in seconds.
        Assert.Equal("Damage +10%\nDamage of effects +5%\nEffects last 2 s longer", Extra(112, [0, 0.1f, 5, 0, 2, 0]));
        Assert.Equal(
            "With an effect, also Giggly: 70% chance, it giggles. Damage 200.",
            Extra(114, tb_PartnerSkillActiveBuff.Manager.GetItemBySkillId(114)!.Ability));
        Assert.Equal("Attack +120\nCritical chance +5%", PartnerSkillText.OfAbilities([0, 120, 0, 0.05f]));
    }

    [Fact]
    public void A_first_cheer_is_learned_where_cheers_are_practised_and_helps_at_once()
    {
        var cheat = CheatItemInsertService.Spawn();
        (cheat.Context.item_idx, cheat.Context.item_count) = (5101, 99);
        // The handler enters the items into the client's inventory, and the run after it gives the
        // reply time to arrive.
        cheat.Request().OnSuccess(reply => GameIoc.InventoryViewModel.AddItems([reply.item], newMarkCount: 0));
        Host.Run(1);

        FlowNavigationHelper.PushPopup(ePopupUi.Popup_PartnerCheer);
        var cheers = WaitFor<PartnerCheerViewController>(ePopupUi.Popup_PartnerCheer);
        Assert.Empty(Partners.GetBuffSpriteIdList());
        Press(cheers.Object.GetComponentsInChildren<PartnerCheerItemViewController>(includeInactive: false)[0], "Pick");
        Assert.True(cheers.IsVisible);                               // picking a cheer that isn't learned does nothing
        Press(cheers, "Practise");
        var lessons = WaitFor<PartnerCheerInfoViewController>(ePopupUi.Popup_PartnerCheerInfo);
        Assert.Empty(Framed());                                      // no cheer is in use yet
        Press(lessons, "OnLearn");
        // The first cheer is put to use by learning it, without a press on "Pick".
        Assert.True(Host.RunUntil(() => Partners.GetPartnerCheerData()[0].Selected));
        Assert.Equal(
            TableData.Instance.PartnerCheer.First(step => step.CheerLv == 1).Ability[(int)eAbilityType.Atk],
            Partners.GetBuffAbilities()[(int)eAbilityType.Atk]);
        // The popup gets time to redraw, as the data changes before the frame does.
        Host.Run(1);
        Assert.Single(Framed());

        var second = PartnerLessons.Cheers()[1];
        Press(lessons, second.Name);
        Assert.Contains(lessons.Object.GetComponentsInChildren<Label>(includeInactive: false), label => label.Text == $"{second.Step!.CostCount}");
        Press(lessons, "OnLearn");
        Assert.Equal([1, 1, 0], Partners.GetPartnerCheerData().Take(3).Select(cheer => cheer.CheerLv));

        lessons.OnBackKey();
        Press(ePopupUi.Popup_PartnerCheer, second.Name);
        // Choosing the second cheer takes the first one out of use, so one of them helps at a
        // time.
        Assert.Equal([false, true, false], Partners.GetPartnerCheerData().Take(3).Select(cheer => cheer.Selected));

        // Searches the popup anew at each call, so it can be asked both before and after the
        // lesson.
        IEnumerable<Panel> Framed() => lessons.Object.GetComponentsInChildren<Panel>(includeInactive: false).Where(panel => panel.Frame == "chosen");
    }

    [Fact]
    public void Each_entry_of_the_skill_list_opens_its_own_explanation()
    {
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_PartnerSkill);
        var list = WaitFor<PartnerSkillViewController>(ePopupUi.Popup_PartnerSkill);
        PartnerLesson[] lessons =
        [
            .. PartnerLessons.Passive(),
            .. PartnerLessons.Skill(ePartnerSkillType.ActiveSkill),
            .. PartnerLessons.Skill(ePartnerSkillType.AutoSkill),
        ];
        foreach (var lesson in lessons)
        {
            Press(list, lesson.Name);
            // The last entry of the history is the popup that the press has just opened. The cast
            // fails if it is of another kind, and the name tells which lesson went wrong.
            Assert.True(Says((PartnerLessonPopup)FlowNavigation.Instance.History[^1].uiEntity!, lesson.Text), lesson.Name);
            // The explanation is closed before the next round, so that the list is on top again
            // for the next press.
            FlowNavigationHelper.BackKey();
            Host.Run(1);
        }

        static bool Says(Widget widget, string text) =>
            widget.Object.GetComponentsInChildren<Label>(includeInactive: false).Exists(label => label.Text == text);
    }
}
