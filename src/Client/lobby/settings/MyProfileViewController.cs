/*
 * Fills the player's name, level and experience, and switches between the two views below. Show
 * and ShowSample both go through SetDefault, which ends in SetView with the grade, so the popup
 * opens on that view whatever was seen last. SetView alone changes viewState, and it refreshes
 * only the view that it makes visible.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// The player's name and level. Below it stands one of two views, between which a button changes: the grade with its watches, or all abilities.
/// </summary>
public sealed class MyProfileViewController : PopupViewController
{
    enum eView { Grade, Status }

    readonly Label textPlayerNickName, textPlayerLevel, textPlayerExp, _viewName, _otherViewName;
    readonly Bar imgagePlayerExpBar;
    readonly PlayerPicture imagePlayerThumbnail;
    readonly Button buttonNickNameChange;
    readonly MyProfileUserGradeViewController vcUserGrade;
    readonly MyProfileStatusViewController vcStatus;
    eView viewState;

    static PlayerData Player => CV_DataManager.Instance.playerData;
    static MyProfileViewModel Profile => GameIoc.MyProfileViewModel;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        SetDefault();
    }

    void SetDefault()
    {
        textPlayerNickName.Text = Player.nickName;
        int level = Player.PlayerLevel.CurrentValue, exp = Player.GetNowPlayerExp(), needed = Player.GetNeededExp();
        textPlayerLevel.Text = $"Lv.{level}";
        // When nothing more is needed, the text says MAX and the bar is full, which also avoids a
        // division by zero. Otherwise 50 of 200 gives "50/200" and a bar of 0.25; without the
        // cast, the division of whole numbers would give 0.
        textPlayerExp.Text = needed > 0 ? $"{exp}/{needed}" : CV_Localization.GetText("OnlyEn_MAX", eTextCategory.OnlyEn);
        imgagePlayerExpBar.Value = needed > 0 ? (float)exp / needed : 1;
        imagePlayerThumbnail.ShowMine();
        buttonNickNameChange.Interactable = !CV_App.Instance.Build.IsOBT;
        SetView(eView.Grade);
    }

    eView OtherView => viewState == eView.Grade ? eView.Status : eView.Grade;

    void OnBtnAbility() => SetView(OtherView);

    void SetView(eView view)
    {
        // Must be set before the names, since OtherView is worked out from it.
        viewState = view;
        (_viewName.Text, _otherViewName.Text) = (NameOf(view), NameOf(OtherView));
        (vcUserGrade.Active, vcStatus.Active) = (view == eView.Grade, view == eView.Status);
        if (view == eView.Grade) vcUserGrade.SetGrade();
        else vcStatus.Set();
    }

    static string NameOf(eView view) =>
        CV_Localization.GetText(view == eView.Grade ? "Popup_Profile_Grade" : "Popup_Profile_Abilities", eTextCategory.Popup);

    /// <summary>
    /// The callback runs only once the name has changed, so it reads the new one from the player
    /// data. A refused name leaves the label as it is.
    /// </summary>
    void PopupEditName() => Profile.PopupEditName(() =>
    {
        textPlayerNickName.Text = Player.nickName;
        CV_PopupManager.TellDone(CV_Localization.Format("Popup_ChangeNickName_Complete", eTextCategory.Popup, Player.nickName));
    });

    void OnClose() => FlowNavigationHelper.Pop(this);

    public override void ShowSample()
    {
        // Experience is given as a total, so the sample adds 200 and 90 to the totals of its level
        // and grade.
        GameIoc.PlayerViewModel.UpdatePlayer(new()
        {
            nickname = "Odile",
            level = 12,
            exp = TableData.Instance.GetCharacterInfo(12)!.TotalExp + 200,
            grade = 8,
            grade_exp = tb_UserGradeLevel.Manager.GetItemByGradeLevel(8)!.TotalExp + 90
        });
        SetDefault();
    }
}
