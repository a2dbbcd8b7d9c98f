/*
 * Decides from the player's level whether a button is still locked, and keeps that button and this
 * badge in opposite states. SetData reads the level only when called, so LobbyViewController calls
 * it again in CheckNewMark. ContentsCode must be set before that, as the rule, the level and the
 * name all depend on it.
 */
using Brinecast.Contract;
using Brinecast.Engine;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>
/// Lies over a button whose screen opens only from a certain level on. Until then the button is pale, and a touch tells the level.
/// </summary>
public sealed class ContentsUnLockInfo : View
{
    readonly Label textLimitInfo;

    public eContentsUnlockCode ContentsCode { get; set; }

    int Level => UnlockRules.LevelFor(TableData.Instance, ContentsCode);

    public void SetData()
    {
        Active = !UnlockRules.IsOpen(
            TableData.Instance, CV_App.Instance.Build, ContentsCode, CV_DataManager.Instance.playerData.PlayerLevel.CurrentValue);
        // The button is looked up below the parent, so the badge needs a parent that holds one.
        Parent!.Object.GetComponentInChildren<Button>()!.Interactable = !Active;
        textLimitInfo.Text = CV_Localization.GetLevel(Level);
    }

    void OnBtnSelect()
    {
        // MasterCup falls to the last arm. A further code needs an arm here, or the message would
        // give it the cup's name.
        string name = ContentsCode switch
        {
            eContentsUnlockCode.PartnerFishing => CV_Localization.GetTextCommon("Common_PartnerFishing"),
            eContentsUnlockCode.ItemTrade => CV_Localization.GetTextCommon("Common_TradeItem"),
            eContentsUnlockCode.GradeShop => CV_Localization.GetTextCommon("Common_GradeShop"),
            _ => CV_Localization.GetText("InGame_Menu_MasterCup", eTextCategory.InGame),
        };
        CV_PopupManager.Open(ePopupType.ButtonType1, CV_Localization.Format("Contents_Lock_Info", eTextCategory.ContentsUnlock, name, Level));
    }

    public override void ShowSample() => textLimitInfo.Text = CV_Localization.GetLevel(10);
}
