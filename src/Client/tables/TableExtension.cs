/*
 * Builds a text key from a row's number and looks it up in the category that belongs to its table.
 * Nothing is kept here, so each call asks CV_Localization again. Mission titles and infos go by
 * the mission's own index, but mission names take a detour through the group in TableData, so the
 * tables must be loaded for them. The last methods read the kind of a fish from its number
 * columns.
 */
using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>The names and texts of table rows in the player's language, and the kinds of fish.</summary>
public static class TableExtension
{
    /// <summary>
    /// The key must match the text data letter by letter: item 12 asks for "tb_Item_name_12". The
    /// explanation of the same item lies in another category, ItemExplain.
    /// </summary>
    public static string GetName(this tb_Item item) => CV_Localization.GetText($"tb_Item_name_{item.Index}", eTextCategory.tb_Item);
    public static string GetExplain(this tb_Item item) => CV_Localization.GetText($"tb_Item_explain_{item.Index}", eTextCategory.ItemExplain);
    public static string GetName(this tb_PartnerItem item) => CV_Localization.GetText($"tb_PartnerItem_name_{item.Index}", eTextCategory.tb_PartnerItem);
    public static string GetDesc(this tb_PartnerItem item) => CV_Localization.GetText($"tb_PartnerItem_desc_{item.Index}", eTextCategory.tb_PartnerItem);
    public static string GetName(this tb_Fish fish) => CV_Localization.GetText($"tb_Fish_name_{fish.Index}", eTextCategory.tb_Fish);
    public static string GetName(this tb_FishTank tank) => CV_Localization.GetText($"tb_FishTank_name_{tank.Index}", eTextCategory.tb_FishTank);
    public static string GetName(this tb_Stage stage) => CV_Localization.GetText($"tb_Stage_name_{stage.Index}", eTextCategory.tb_Stage);
    public static string GetInfo(this tb_Stage stage) => CV_Localization.GetText($"tb_Stage_info_{stage.Index}", eTextCategory.tb_Stage);
    public static string GetName(this tb_MissionItem item) => GetMissionItemName(item.Index);
    /// <summary>
    /// Takes the bare number, for callers that have no row at hand.
    /// </summary>
    public static string GetMissionItemName(int _index) => CV_Localization.GetText($"tb_MissionItem_name_{_index}", eTextCategory.tb_MissionItem);
    public static string GetName(this tb_FishEventList row) => CV_Localization.GetText($"tb_FishEventList_name_{row.Index}", eTextCategory.tb_FishEventList);
    public static string GetName(this tb_ProductList product) => GetProductName(product.Index);
    public static string GetName(this tb_Shop product) => GetProductName(product.Index);
    /// <summary>
    /// Rows of tb_ProductList and tb_Shop share these keys. Row 30 of either table gives
    /// "tb_Shop_name_30", so equal numbers in the two tables must mean the same product.
    /// </summary>
    static string GetProductName(int _index) => CV_Localization.GetText($"tb_Shop_name_{_index}", eTextCategory.tb_Shop);
    /// <summary>
    /// Unlike the keys above, this one has no "tb_" at its start.
    /// </summary>
    public static string GetName(this tb_Partner partner) => CV_Localization.GetText($"PartnerName_{partner.Index}", eTextCategory.Partner);
    public static string GetName(this tb_Help help) => CV_Localization.GetText($"tb_Help_name_{help.Index}", eTextCategory.Help);

    /// <summary>
    /// The method's name and the key differ: this one reads a "UserGrade_Level_" text by the row's
    /// index, while GetUserGradeNumber reads a "UserGrade_Name_" text.
    /// </summary>
    public static string GetUserGradeName(this tb_UserGradeLevel grade) =>
        CV_Localization.GetText($"UserGrade_Level_{grade.Index}", eTextCategory.UserGrade);

    /// <summary>
    /// Goes by UsergradeNumber and not by Index, so level rows with the same grade number show the
    /// same text.
    /// </summary>
    public static string GetUserGradeNumber(this tb_UserGradeLevel grade) =>
        CV_Localization.GetText($"UserGrade_Name_{grade.UsergradeNumber}", eTextCategory.UserGrade);

    /// <summary>
    /// Uses the same keys as GetUserGradeNumber, but by this row's Index. A row with Index 3 here
    /// and a level row with UsergradeNumber 3 give the same text.
    /// </summary>
    public static string GetUserGradeTitleName(this tb_UserGradeModelMatch grade) =>
        CV_Localization.GetText($"UserGrade_Name_{grade.Index}", eTextCategory.UserGrade);

    /// <summary>
    /// The stage, daily, achieve and sudden missions all draw on this one range of keys, so the
    /// same index in two of those tables gives the same title. GetMissionInfo works alike.
    /// </summary>
    public static string GetMissionTitle(int _index) => CV_Localization.GetText($"MissionTitle_{_index}", eTextCategory.MissionTitle);
    public static string GetMissionInfo(int _index) => CV_Localization.GetText($"MissionInfo_{_index}", eTextCategory.MissionInfo);

    /// <summary>What is to be done in a mission, with places for the fish or thing and for the number. "" when there is no such group.</summary>
    public static string GetMissionName(int _groupIndex) => TableData.Instance.GetMissionGroup(_groupIndex) is { } group
        ? CV_Localization.GetText($"MissionName_{group.ActionIndex}", eTextCategory.MissionName)
        : "";

    public static string GetTitle(this tb_MissionStage row) => GetMissionTitle(row.Index);
    public static string GetTitle(this tb_MissionDaily row) => GetMissionTitle(row.Index);
    public static string GetTitle(this tb_MissionAchieve row) => GetMissionTitle(row.Index);
    public static string GetTitle(this tb_MissionSudden row) => GetMissionTitle(row.Index);
    /// <summary>
    /// Passes the group and not the row's index: if group 5 has ActionIndex 2, each mission of that
    /// group gets "MissionName_2". The places in the text are still unfilled, and the caller has to
    /// fill them.
    /// </summary>
    public static string GetName(this tb_MissionStage row) => GetMissionName(row.GroupIndex);
    public static string GetName(this tb_MissionDaily row) => GetMissionName(row.GroupIndex);
    public static string GetName(this tb_MissionAchieve row) => GetMissionName(row.GroupIndex);
    public static string GetName(this tb_MissionSudden row) => GetMissionName(row.GroupIndex);
    public static string GetInfo(this tb_MissionStage row) => GetMissionInfo(row.Index);
    public static string GetInfo(this tb_MissionDaily row) => GetMissionInfo(row.Index);
    public static string GetInfo(this tb_MissionAchieve row) => GetMissionInfo(row.Index);
    public static string GetInfo(this tb_MissionSudden row) => GetMissionInfo(row.Index);

    /// <summary>
    /// Only 1 counts as yes; any other number in the column gives false. IsPredator reads its
    /// column in the same way.
    /// </summary>
    public static bool IsBoss(this tb_Fish fish) => fish.Boss == 1;
    public static bool IsPredator(this tb_Fish fish) => fish.Predator == 1;
    /// <summary>
    /// Whale and shark are two values of one column, so a fish is never both, and with any number
    /// but 1 or 2 it is neither.
    /// </summary>
    public static bool IsWhale(this tb_Fish fish) => fish.FishType == 1;
    public static bool IsShark(this tb_Fish fish) => fish.FishType == 2;
}
