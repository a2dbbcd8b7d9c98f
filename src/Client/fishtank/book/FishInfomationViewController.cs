using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// The card of a fish: its records, where it lives, and the way there.
public sealed class FishInfomationViewController : PopupViewController
{
    readonly Label _fishNameText, _worldRecordText, _worldRankerNickNameText, _myRecordText, _habitatText;
    readonly Picture _fishImage, _worldRankerCountryImage;
    readonly RatingViewController _ratingVc;
    readonly Widget _bossFlag, _predatorFlag;
    readonly PlayerPicture _worldRankerPicture;
    readonly Button _shortCutButton;

    int _home;                                           // a stage

    // With the record of one water, or those of the whole book.
    public static void Open(tb_Fish fish, FishWRPInfo? record = null) => FlowNavigationHelper.PushPopup(ePopupUi.Popup_FishInfo, new() { ["fish"] = fish, ["record"] = record });

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        var fish = parameters.GetValue<tb_Fish>("fish")!;
        SetFish(fish, parameters.GetValueOrDefault<FishWRPInfo>("record") ?? GameIoc.CollectionViewModel.GetFishInfoWR(fish.Index));
        var service = RankingFishInfoService.Spawn();
        service.Context.fish_idx = fish.Index;
        service.Request(showIndicator: false).OnError(static _ => { }).OnSuccess(reply =>
        {
            if (_fishImage.Source == fish.Code) SetHolder(reply.record);         // another one's card may be open by now
        });
    }

    // Who holds the record, as soon as the server has told more than the name.
    void SetHolder(FishRecordFull record)
    {
        _worldRecordText.Text = LengthText(record.fish_length);
        _worldRankerNickNameText.Text = $"{PlayerName.Of(record.nickname, record.pf_img)}  {CV_Localization.GetLevel(record.level)}";
        _worldRankerPicture.Active = true;
        _worldRankerPicture.Show(record.pf_img);
    }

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
        _worldRankerPicture.Active = false;
        _worldRankerCountryImage.Source = ResourceHelper.FlagName(info?.world_record?.lang);
        _worldRankerCountryImage.Active = _worldRankerCountryImage.Source != "";

        var homes = TableData.Instance.GetStageToList().Where(stage => stage.FishIndex.Contains(fish.Index)).ToList();
        _habitatText.Text = string.Join(" · ", homes.Select(home => home.GetName()));
        _home = homes is [var home, ..] ? home.Index : 0;
        // Nobody goes back to the pier, where everybody learns.
        _shortCutButton.Interactable = homes is [var first, ..] && first.Index != CV_Define.TUTORIAL_STAGE_INDEX && CV_DataManager.Instance.playerData.GetPlayerTier() >= first.TierMatch;
    }

    // In the player's unit, with a dash for none.
    static string LengthText(int length) => length > 0 ? $"{CV_Util.GetFishSizeText(length)} {CV_DataManager.Instance.distanceUnitType}" : "-";

    void OnClickShortCut()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        SelectMap_Ui.GoTo(_home);
    }

    void OnClickClose() => FlowNavigationHelper.Pop(this);

    public override void ShowSample()
    {
        CollectionSample.Fill();
        CV_DataManager.Instance.playerData.SetPlayerTier(9);
        SetFish(TableData.Instance.GetFish(50306)!, GameIoc.CollectionViewModel.GetFishInfoWR(50306));
        SetHolder(new() { fish_idx = 50306, fish_length = 9870, nickname = "Sterling Vane", pf_img = VillagerFace.Write(6), level = 23 });
    }
}
