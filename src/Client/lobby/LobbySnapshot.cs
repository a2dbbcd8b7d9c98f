using Brinecast.Contract;

namespace Brinecast.Client;

// What the server tells after each login: all that the player has, but the partners.
public static class LobbySnapshot
{
    public static void Apply(LobbyService.ResponseContext reply)
    {
        CV_App.Instance.Parsing_server_time(reply.server_time);
        GameIoc.PlayerViewModel.UpdatePlayer(reply.player);
        GameIoc.PlayerViewModel.SetWatchIndex(GameIoc.MyProfileViewModel.GetSelectWatchIndex());

        GameIoc.InventoryViewModel.ClearItem();
        GameIoc.InventoryViewModel.AddItems(reply.items, newMarkCount: 0);

        var fishTanks = GameIoc.FishTankViewModel;
        fishTanks.UpdateHaveFishes(reply.fishes);
        fishTanks.UpdateFishTanks(reply.aquariums);

        var data = CV_DataManager.Instance;
        if (CV_App.Instance.Build.CheatUseLocalMissionData) data.missionData.SetMockUpData(CV_App.Instance.Build.StartMissionStoryMissionIndex);
        else data.missionData.UpdateMissions(reply.missions);
        TutorialManager.Instance.Begin(reply.tutorial?.current_step ?? 0, reply.contentstutorial);
        if (reply.tutorial is { current_step: <= 1 }) data.playerData.SaveLastPlayStageListIndex(0);

        GameIoc.ShopViewModel.SetDailyPackages(reply.active_ds_prdcts);
    }
}
