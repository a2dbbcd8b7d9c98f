/*
 * Explains one lesson out of a row and lets the player learn its next level. A subclass supplies
 * the row through Lessons and calls Open, which builds it and has Choose fill the panel. A tap on
 * another lesson leads to Choose, and a successful OnLearn leads back to Open. _all and _chosen
 * belong together: the index is meant for the list that is shown now.
 */
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>A popup with a row of things that the selected partner can learn. One of them is explained, and can be learned.</summary>
public abstract class PartnerLessonPopup : PopupViewController
{
    readonly ScrollList _lessons, _needs;
    readonly Label _name, _level, _text, _now, _nowLevel, _next, _nextLevel, _note, _guide, _learnText;
    readonly Button _learn;
    readonly Picture _noteLock;

    PartnerLesson[] _all = [];
    int _chosen;

    protected static PartnerViewModel Partners => GameIoc.PartnerViewModel;

    /// <summary>
    /// Must give at least one lesson, because Choose reads the first one even for -1. It is called
    /// again after learning, so it has to read the current state and keep the order, or _chosen
    /// would point to another lesson.
    /// </summary>
    protected abstract PartnerLesson[] Lessons();
    protected virtual bool HasMarks => false;            // whether "new" marks are shown; for skills, the list that opens this popup has them
    protected virtual void ButtonClose() => FlowNavigationHelper.Pop(this);
    public override void OnBackKey() => ButtonClose();

    /// <summary>Explains the chosen lesson. With -1 it explains the first one, but none has a frame.</summary>
    protected void Open(int chosen)
    {
        _all = Lessons();
        foreach (var lesson in _all) lesson.IsNew &= HasMarks;
        Choose(chosen);
        _lessons.Show(_all);
        _lessons.ScrollTo(_chosen);
    }

    void OnLesson(object touched)
    {
        CV_Sound.Instance.PlayEffect(eSound.FX_BT_Tab);
        // PartnerLesson defines no equality of its own, so this finds the very object that is in
        // _all.
        Choose(Array.IndexOf(_all, (PartnerLesson)touched));
        // Choose has changed IsChosen in the lessons, and the cells have to show that.
        _lessons.Update();
    }

    void Choose(int chosen)
    {
        _chosen = Math.Max(0, chosen);
        // Compares with the parameter and not with _chosen. For -1, _chosen becomes 0 and the
        // first lesson is explained, but no index equals -1, so no lesson is framed.
        foreach (var (i, other) in _all.Index()) other.IsChosen = i == chosen;
        var lesson = _all[_chosen];
        (_name.Text, _text.Text) = (lesson.Name, lesson.Text);
        _level.Text = lesson.IsLocked ? Text("Partner_Skill_Lv_Locked") : PartnerLesson.Lv(lesson.Level);
        SetEffect(_now, _nowLevel, lesson.Now, lesson.Level);
        SetEffect(_next, _nextLevel, lesson.Next, lesson.NextLevel);

        var needs = lesson.Needs();
        _needs.Show(needs);
        _noteLock.Active = lesson is { IsLocked: true, Condition: not null };
        _noteLock.Source = lesson.IsConditionMet ? "check/rim" : "lock";
        // A locked lesson with a condition names it, and one that can still be learned needs no
        // note. Otherwise nothing is left to learn: a lesson with a level is at its highest, and
        // one without, such as an extra, is unlocked.
        _note.Text = lesson is { IsLocked: true, Condition: var (of, level) }
            ? CV_Localization.Format("Common_Pair", eTextCategory.Common,
                Text("PartnerDescription_BuffUnlockCondition"), $"{of} {PartnerLesson.Lv(level)}")
            : lesson.Learn != null ? ""
            : Text(lesson.Level != null ? "PartnerSkill_Reinforce_Max" : "PartnerSkill_Reinforce_UnlockComplete");
        _guide.Active = lesson is { IsLocked: true, HasGuide: true };
        _learn.Active = lesson.Learn != null;
        // TrueForAll is true for an empty array, so where nothing has to be paid, IsConditionMet
        // decides alone.
        _learn.Interactable = lesson.IsConditionMet && Array.TrueForAll(needs, need => need.IsReady);
        _learnText.Text = Text(lesson.IsLocked ? "PartnerSkill_Unlock" : "PartnerCheer_Reinforce");
    }

    static void SetEffect(Label effect, Label level, string text, int? number)
    {
        (effect.Text, level.Text) = (text, PartnerLesson.Lv(number));
        (effect.Parent!.Active, level.Active) = (text != "", number != null);
    }

    static string Text(string key) => CV_Localization.GetText(key, eTextCategory.Partner);

    void OnNeed(object touched)
    {
        CV_Sound.Instance.PlayUiButtonSound();
        FlowNavigationHelper.PushPopup<Popup_CommonItemInfo>(ePopupUi.Popup_CommonItemInfo).Open(((Need)touched).Index);
    }

    void OnLearn()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        // Learn isn't null here, because Choose hides the button when it is.
        _all[_chosen].Learn!().OnSuccessContinueWith(() =>
        {
            GameMessenger.Instance.Send(new AllBuffListViewController.ChangePartnerBuff());
            if (!IsVisible) return;
            CV_Sound.Instance.PlayEffect(eSound.FX_Perfect);
            // The old lessons still hold the former level and price, so the list is made anew. If
            // the popup was opened with -1, the first lesson gets its frame now, because _chosen
            // is 0.
            Open(_chosen);
            Tween.Punch(_now.Parent!.Object, new(0.04f, 0.08f, 0), 0.5f);
            _learn.Parent!.FreezeFor(DoubleClickTime);               // or a double click would pay for the level after this one, too
        });
    }

    public override void ShowSample()
    {
        PartnerSample.Fill();
        Open(0);
    }
}
