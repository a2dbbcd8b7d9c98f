using System.Diagnostics;
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;
using Brinecast.Server;

namespace Brinecast.Desktop;

/// <summary>Measures for developers how fast the game starts and draws on this machine, and prints the figures.</summary>
static class Bench
{
    const int Measured = 360;                                        // frames in the lobby, in the aquarium and after a fight
    const int MostFrames = 45 * 240;                                 // in all, for when a play doesn't come to its end
    const int Fewest = 20;                                           // a turn with fewer frames isn't printed

    // Seconds since the program was started.
    static double Age => (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds;

    /// <summary>Measures the lobby and then an aquarium with many fishes, or with <paramref name="fishes"/> each turn of a fishing play.</summary>
    public static void Run(World world, WindowHost window, bool fishes)
    {
        world.Step();
        window.Draw();
        double first = Age;
        window.Run(() => !FlowNavigation.Instance.IsChangingScene
            && World.Current.Scenes.Active.Name is not ("" or nameof(eScene.Entry) or nameof(eScene.Title)));
        Console.WriteLine(FormattableString.Invariant(
            $"start                    {first:0.00} s to the first picture, {Age:0.00} s until the player can begin"));

        var turns = new Dictionary<string, List<double>>();
        var process = Process.GetCurrentProcess();
        long allocated = GC.GetAllocatedBytesForCurrentThread();
        var worked = process.TotalProcessorTime;
        int frames = 0;
        for (bool isOver = false; !isOver && frames < MostFrames; frames++)
        {
            string turn = fishes ? Turn() : Place(turns);
            long begin = Stopwatch.GetTimestamp();
            world.Clock.Advance(TimeSpan.FromSeconds(Time.Step));
            world.Step();
            window.Draw();
            if (!turns.TryGetValue(turn, out var times)) turns[turn] = times = [];
            times.Add(Stopwatch.GetElapsedTime(begin).TotalMilliseconds);
            isOver = times.Count == Measured && turn is nameof(eScene.FishTank) or nameof(eInGameStatus.Landing) or nameof(eInGameStatus.Fail);
        }
        process.Refresh();
        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
        worked = process.TotalProcessorTime - worked;
        foreach (var (turn, times) in turns.Where(t => t.Value.Count >= Fewest))
        {
            times.Sort();
            Console.WriteLine(FormattableString.Invariant(
                $"{turn,-24} {times[times.Count / 2]:0.0} ms median, {times[times.Count * 95 / 100]:0.0} ms at 95 %, of {times.Count} frames"));
        }
        Console.WriteLine(FormattableString.Invariant($"scene drawn at           {window.SceneScale:0.##} of the window's size"));
        Console.WriteLine(FormattableString.Invariant($"processors               {worked.TotalMilliseconds / frames:0} ms a frame, all together"));
        Console.WriteLine(FormattableString.Invariant($"allocated                {allocated / frames} bytes a frame"));
        long reading = Stopwatch.GetTimestamp();
        var tables = TableReader.ReadFolder(ContentFolder.Tables);
        Console.WriteLine(FormattableString.Invariant(
            $"tables                   {Stopwatch.GetElapsedTime(reading).TotalMilliseconds:0} ms for all of them"));
        var (purchase, lobby) = Benchmark.MedianMilliseconds(tables);
        Console.WriteLine(FormattableString.Invariant(
            $"server                   {purchase:0.0} ms a purchase, {lobby:0.0} ms the lobby of a full account"));
        process.Refresh();
        Console.WriteLine(FormattableString.Invariant($"memory                   {process.WorkingSet64 >> 20} MB"));
    }

    // The name of the scene that is measured. When the lobby has been measured, this leads on to a tank with 20 fishes.
    static string Place(Dictionary<string, List<double>> turns)
    {
        string scene = World.Current.Scenes.Active.Name;
        if (FlowNavigation.Instance.IsChangingScene) return "on the way";
        // The harbour greets new players with the roll call, behind which nothing of it is drawn anew.
        if (FlowNavigation.Instance.History[^1].uiEntity is PopupViewController)
        {
            FlowNavigationHelper.BackKey();
            return "on the way";
        }
        if (scene != nameof(eScene.Lobby) || turns.GetValueOrDefault(scene)?.Count != Measured) return scene;
        GameIoc.FishTankViewModel.UpdateHaveFishes([.. TableData.Instance.Fish.Take(20).Select(fish => new Fish
        {
            aquarium_idx = 1, fish_idx = fish.Index, fish_length = fish.MaxLength,
        })]);
        FlowNavigationHelper.ChangeScene(eScene.FishTank);
        return "on the way";
    }

    // The name of the play's turn that is measured. The game plays by itself.
    static string Turn()
    {
        if (FlowNavigationHelper.GetPageViewController<LW_InGame_Ui>(ePageUi.InGame_Ui) is not { } page)
            return "start";
        CV_DataManager.Instance.SetAutoPlay(true);
        return page.nowStatus.ToString();
    }
}
