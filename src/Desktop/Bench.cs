using System.Diagnostics;
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;
using Brinecast.Server;

namespace Brinecast.Desktop;

/// <summary>Figures for the developers: how fast the game starts and draws on this machine.</summary>
static class Bench
{
    const int WarmUp = 90, Measured = 360;                           // frames

    static double Age => (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds;

    public static void Run(World world, WindowHost window)
    {
        world.Step();
        window.Draw();
        double first = Age;
        window.Run(() => !FlowNavigation.Instance.IsChangingScene && World.Current.Scenes.Active.Name is not ("" or nameof(eScene.Entry) or nameof(eScene.Title)));
        double start = Age;

        var times = new double[Measured];
        long allocated = 0;
        var (process, worked) = (Process.GetCurrentProcess(), TimeSpan.Zero);
        for (int frame = -WarmUp; frame < Measured; frame++)
        {
            if (frame == 0) (allocated, worked) = (GC.GetAllocatedBytesForCurrentThread(), process.TotalProcessorTime);
            long begin = Stopwatch.GetTimestamp();
            world.Clock.Advance(TimeSpan.FromSeconds(Time.Step));
            world.Step();
            window.Draw();
            if (frame >= 0) times[frame] = Stopwatch.GetElapsedTime(begin).TotalMilliseconds;
        }
        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
        process.Refresh();
        worked = process.TotalProcessorTime - worked;
        Array.Sort(times);
        Console.WriteLine(FormattableString.Invariant($"start            {first:0.00} s to the first picture, {start:0.00} s until the player can begin"));
        Console.WriteLine(FormattableString.Invariant($"frame            {times[Measured / 2]:0.0} ms median, {times[Measured * 95 / 100]:0.0} ms at 95 %, scene drawn at {window.SceneScale:0.##}"));
        Console.WriteLine(FormattableString.Invariant($"processors       {worked.TotalMilliseconds / Measured:0} ms a frame, all together"));
        Console.WriteLine(FormattableString.Invariant($"allocated        {allocated / Measured} bytes a frame"));
        long reading = Stopwatch.GetTimestamp();
        var tables = TableReader.ReadFolder(ContentFolder.Tables);
        Console.WriteLine(FormattableString.Invariant($"tables           {Stopwatch.GetElapsedTime(reading).TotalMilliseconds:0} ms for all of them"));
        var (purchase, lobby) = Benchmark.MedianMilliseconds(tables);
        Console.WriteLine(FormattableString.Invariant($"server           {purchase:0.0} ms a purchase, {lobby:0.0} ms the lobby of a full account"));
        Console.WriteLine(FormattableString.Invariant($"memory           {process.WorkingSet64 >> 20} MB"));
    }
}
