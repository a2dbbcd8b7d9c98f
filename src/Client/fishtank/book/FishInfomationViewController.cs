/*
 * Fills a popup from a fish's table row and the entry that CollectionViewModel has for it. Open
 * passes the row on as the parameter "fish"; Show takes it out, looks up the entry and leaves the
 * rest to SetFish. SetFish also works out the water for the button and keeps it in _home until
 * OnClickShortCut uses it.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>A popup about a kind of fish: the records, the waters where it lives, and a button that leads there.</summary>
public sealed class FishInfomationViewController : PopupViewController
{
    readonly Label _fishNameText, _worldRecordText, _worldRankerNickNameText, _myRecordText, _habitatText;
    readonly Picture _fishImage, _worldRankerCountryImage;
    readonly RatingViewController _ratingVc;
    readonly Widget _bossFlag, _predatorFlag;
    readonly Button _shortCutButton;

    int _home;                                           // the water to which the button leads

    public static void Open(tb_Fish fish) => FlowNavigationHelper.PushPopup(ePopupUi.Popup_FishInfo, new() { ["fish"] = fish });

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        var fish = parameters.GetValue<tb_Fish>("fish")!;
        SetFish(fish, GameIoc.CollectionViewModel.GetFishInfoWR(fish.Index));
    }

    /// <summary>
    /// Without an entry, info is null: both lengths and the record holder become dashes, and the
    /// picture stays dark.
    /// </summary>
    void SetFish(tb_Fish fish, FishWRPInfo? info)
    {
        _fishNameText.Text = fish.GetName();
        _fishImage.Source = fish.Code;
        _fishImage.Tint = info is { player_max_length: > 0 } ? "white" : "#16305a";
        _ratingVc.SetCheck(fish.Rarity);
        (_bossFlag.Active, _predatorFlag.Active) = (fish.IsBoss(), fish.IsPredator());

        _myRecordText.Text = LengthText(info?.player_max_length ?? 0);
        _worldRecordText.Text = LengthText(info?.world_record?.fish_length ?? 0);
        _worldRankerNickNameText.Text = info?.world_record is { } record ? PlayerName.Of(record.nickname, record.lang) : "-";
        _worldRankerCountryImage.Source = ResourceHelper.FlagName(info?.world_record?.lang);
        // FlagName decides whether there is a flag; when it gives an empty name, the picture is
        // switched off.
        _worldRankerCountryImage.Active = _worldRankerCountryImage.Source != "";

        // The first water is at the pier where everybody learns to fish. It is left out.
        var homes = TableData.Instance.GetStageToList().Skip(1).Where(stage => stage.FishIndex.Contains(fish.Index)).ToList();
        _habitatText.Text = string.Join(" ", homes.Select(home => home.GetName()));
        _habitatText.Active = homes.Count > 0;
        // The first water left in the list is the goal. With none it is 0, and the button below
        // cannot be pressed then.
        _home = homes is [var home, ..] ? home.Index : 0;
        // Only the tier of the first water counts, and an equal tier is enough. If that water
        // needs tier 5 and a later one tier 2, a player of tier 4 cannot use the button.
        _shortCutButton.Interactable = homes is [var first, ..] && CV_DataManager.Instance.playerData.GetPlayerTier() >= first.TierMatch;
    }

    // A length in the player's unit, or a dash for 0.
    static string LengthText(int length) => $"{(length > 0 ? CV_Util.GetFishSizeText(length) : "-")} {CV_DataManager.Instance.distanceUnitType}";

    void OnClickShortCut()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        SelectMap_Ui.GoTo(_home);
    }

    void OnClickClose() => FlowNavigationHelper.Pop(this);

    public override void ShowSample()
    {
        // The records and the tier have to be there before SetFish, which reads both.
        CollectionSample.Fill();
        CV_DataManager.Instance.playerData.SetPlayerTier(9);
        SetFish(TableData.Instance.GetFish(50306)!, GameIoc.CollectionViewModel.GetFishInfoWR(50306));
    }
}
