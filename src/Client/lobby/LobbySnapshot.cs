using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>Takes over the server's reply about the player after each login. The partners come with a reply of their own.</summary>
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

        var app = CV_App.Instance;
        var data = CV_DataManager.Instance;
        data.missionData.UpdateMissions(reply.missions);
        if (app.CheatUseLocalMissionData) data.missionData.SetMockUpData(app.Build.StartMissionStoryMissionIndex);
        TutorialManager.Instance.Begin(reply.tutorial?.current_step ?? 0, reply.contentstutorial);
        if (reply.tutorial is { current_step: <= 1 }) data.playerData.SaveLastPlayStageListIndex(0);         // new players begin at the first water
        app.isTutorialTest = app.CheatUseLocalMissionData = false;   // these switches for developers end with the login

        GameIoc.ShopViewModel.SetDailyPackages(reply.active_ds_prdcts);
    }
}
