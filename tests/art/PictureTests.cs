using System.Diagnostics;

namespace Brinecast.Tests;

public class PictureTests
{
    [Fact]
    public void The_game_opens_its_window_and_shows_sky_sea_and_fish()
    {
        if (!OperatingSystem.IsLinux()) return;
        string folder = Directory.CreateTempSubdirectory().FullName, picture = Path.Combine(folder, "start.png");
        try
        {
            var start = new ProcessStartInfo("xvfb-run",
                ["-a", "-s", "-screen 0 800x700x24", "dotnet", Path.Combine(AppContext.BaseDirectory, "Brinecast.Desktop.dll"), "--profile", folder, "--size",
                "360x640", "--shot", picture, "--at", "5"])
            { RedirectStandardError = true };
            using var game = Process.Start(start)!;
            string errors = game.StandardError.ReadToEnd();
            Assert.True(game.WaitForExit(60_000) && game.ExitCode == 0, errors);
            // A window without its scene is one colour, which is a small file.
            Assert.True(new FileInfo(picture).Length > 60_000, errors);
        }
        finally { Directory.Delete(folder, recursive: true); }
    }
}
