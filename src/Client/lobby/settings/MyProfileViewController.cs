using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// Who the player is: name and level, and on two tabs the grade with its watches, and all abilities.
public sealed class MyProfileViewController : PopupViewController
{
    readonly Label textPlayerNickName, textPlayerLevel, textPlayerExp;
    readonly Bar imgagePlayerExpBar;
    readonly PlayerPicture imagePlayerThumbnail;
    readonly Button buttonNickNameChange;
    readonly Toggle _gradeTab;
    readonly MyProfileUserGradeViewController vcUserGrade;
    readonly MyProfileStatusViewController vcStatus;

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
        int level = Player.PlayerLevel.CurrentValue, exp = Player.GetNowPlayerExp(), needed = TableData.Instance.GetCharacterInfo(level)?.Exp ?? 0;
        textPlayerLevel.Text = CV_Localization.GetLevel(level);
        textPlayerExp.Text = needed > 0 ? $"{exp}/{needed}" : CV_Localization.GetText("OnlyEn_MAX", eTextCategory.OnlyEn);
        imgagePlayerExpBar.Value = needed > 0 ? (float)exp / needed : 1;
        imagePlayerThumbnail.ShowMine();
        buttonNickNameChange.Interactable = !CV_App.Instance.Build.IsOBT;
        _gradeTab.On = true;
        ShowTab();
    }

    void OnTab()
    {
        CV_Sound.Instance.PlayEffect(CV_Enum.eSound.FX_BT_Tab);
        ShowTab();
    }

    void ShowTab()
    {
        (vcUserGrade.Active, vcStatus.Active) = (_gradeTab.On, !_gradeTab.On);
        if (_gradeTab.On) vcUserGrade.SetGrade();
        else vcStatus.Set();
    }

    void PopupEditName() => Profile.PopupEditName(() =>
    {
        textPlayerNickName.Text = Player.nickName;
        CV_PopupManager.Open(ePopupType.ButtonType0, CV_Localization.Format("Popup_ChangeNickName_Complete", eTextCategory.Popup, Player.nickName));
    });

    void OnClose() => FlowNavigationHelper.Pop(this);

    public override void ShowSample()
    {
        GameIoc.PlayerViewModel.UpdatePlayer(new()
        {
            nickname = "Odile",
            level = 12, exp = TableData.Instance.GetCharacterInfo(12)!.TotalExp + 200,
            grade = 8, grade_exp = tb_UserGradeLevel.Manager.GetItemByGradeLevel(8)!.TotalExp + 90
        });
        SetDefault();
    }
}
