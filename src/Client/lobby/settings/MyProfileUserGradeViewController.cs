/*
 * Shows the grade at the top and one cell for each watch in the table below. SetGrade reads all
 * values afresh from MyProfileViewModel, which holds the grade and the chosen watch. A pick stores
 * the new watch there and calls SetGrade again, so that the picture and the marks in the cells
 * follow.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The player's grade, and a list of all watches. Those for higher grades are locked.</summary>
public sealed class MyProfileUserGradeViewController : View
{
    readonly Label textUserGradeName, textUserGradePoint;
    readonly Bar imageUserGradePointBar;
    readonly Picture imageUserGradeThumbnail;
    readonly ScrollList userGradeList;
    readonly ContentsUnLockInfo contentsUnLockInfos;

    static MyProfileViewModel Profile => GameIoc.MyProfileViewModel;

    public void SetGrade()
    {
        (textUserGradeName.Text, textUserGradePoint.Text) = (Profile.GetUserGradeName(), Profile.GetUserGradeExp());
        imageUserGradePointBar.Value = Profile.GetUserGradeExpPercent();
        imageUserGradeThumbnail.Source = ResourceHelper.WatchName(Profile.GetSelectWatchIndex());
        contentsUnLockInfos.SetData();
        userGradeList.Update([.. TableData.Instance.UserGradeModelMatch]);
    }

    void OnPick(tb_UserGradeModelMatch watch)
    {
        // A touch on the watch already in use ends here, without sound or a new save.
        if (watch.Index == Profile.GetSelectWatchIndex()) return;
        CV_Sound.Instance.PlayUiButtonSound();
        Profile.SetSelectWatchIndex(watch.Index);
        // Has to come after the new index is stored, because SetGrade reads it back.
        SetGrade();
    }

    void OnClickGradeShop() => FlowNavigationHelper.PushPopup(ePopupUi.Popup_GradeShop);
}

public sealed class MyProfileUserGradeScrollItemViewController : Cell<tb_UserGradeModelMatch>
{
    readonly Label textGradeName;
    readonly Picture imageGradeThumbnail;
    readonly Button buttonGrade;
    readonly Widget objectGradeLock, objectGradeSelect;

    protected override void Show(tb_UserGradeModelMatch watch)
    {
        var profile = GameIoc.MyProfileViewModel;
        textGradeName.Text = watch.GetUserGradeTitleName();
        imageGradeThumbnail.Source = ResourceHelper.WatchName(watch.Index);
        // A watch opens at exactly its own grade: with grade 3, a watch for 3 can be chosen and
        // one for 4 is locked.
        objectGradeLock.Active = profile.GetGradeLevel() < watch.UsergradeLv;
        buttonGrade.Interactable = !objectGradeLock.Active;
        objectGradeSelect.Active = watch.Index == profile.GetSelectWatchIndex();
    }

    public override void ShowSample() => Shown = TableData.Instance.UserGradeModelMatch.Objects[2];
}
