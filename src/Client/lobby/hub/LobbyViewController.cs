using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// The page from which every other one opens.
public sealed partial class LobbyViewController : ViewController
{
    void OnBtnFishing()
    {
        CV_Sound.Instance.PlayEffect(CV_Enum.eSound.FX_BT_Start);
        StageSelectService.Spawn().Request().OnSuccess(reply =>
        {
            CV_DataManager.Instance.playerData.UpdateStageExtra(reply);
            if (Templates.Current.Has(nameof(ePageUi.SelectMap_Ui))) FlowNavigationHelper.PushPage(ePageUi.SelectMap_Ui);
            else GoFishing();
        });
    }

    // Until there is a page to choose from.
    static void GoFishing()
    {
        var data = CV_DataManager.Instance;
        data.inGameType = CV_Enum.eInGameType.Stage;
        data.playerData.SetStageData(TableData.Instance.GetStage(CV_Define.FIRST_MAP_INDEX)!);
        FlowNavigationHelper.ChangeScene(eScene.InGame);
    }

    public override void OnBackKey() =>
        CV_PopupManager.OpenPopupLobby(ePopupType.ExitPopupType, CV_Localization.GetText("Popup_Exit_Info", eTextCategory.Popup), "", CV_App.Instance.GameQuit);
}
