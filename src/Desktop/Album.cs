using Brinecast.Client;
using Brinecast.Engine;

namespace Brinecast.Desktop;

/// <summary>
/// Lets the game cast and fight by itself until the fish is landed or lost. Saves a picture shortly after each turn of the play, such as the bite.
/// </summary>
static class Album
{
    const float LongestTurn = 90, Settled = 0.5f;                    // seconds

    /// <summary>True when a fish was landed.</summary>
    public static bool Save(World world, WindowHost window, string folder)
    {
        Directory.CreateDirectory(folder);
        var host = new HeadlessHost(world);
        LW_InGame_Ui? page = null;
        if (!host.RunUntil(() => (page = FlowNavigationHelper.GetPageViewController<LW_InGame_Ui>(ePageUi.InGame_Ui)) != null, LongestTurn))
            return AutoCasts.Stop("The play does not open.");
        CV_DataManager.Instance.SetAutoPlay(true);
        for (int turn = 0; ; turn++)
        {
            var status = page!.nowStatus;
            double start = world.RealTime;
            host.RunUntil(() => world.RealTime - start > Settled || page.nowStatus != status, LongestTurn);
            window.SavePicture(Path.Combine(folder, $"{turn:00}-{status}.png"));
            if (status == eInGameStatus.Landing) return true;
            if (status == eInGameStatus.Fail) return AutoCasts.Stop("The fish got away.");
            if (!host.RunUntil(() => page.nowStatus != status, LongestTurn)) return AutoCasts.Stop($"The play stays at {status}.");
        }
    }
}
