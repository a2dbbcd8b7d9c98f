using System.Diagnostics;

namespace Brinecast.Tests;

public sealed class PictureTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    string Picture => Path.Combine(_folder, "start.png");

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    // Starts the game in a process of its own, which takes a picture of itself and ends.
    (int Answer, string Errors) Shoot(string display)
    {
        // Without -f, xvfb-run makes a folder for the key to its screen, and fails with exit code 5 when it can't delete that folder afterwards.
        string[] screen = ["-a", "-f", Path.Combine(_folder, "Xauthority"), "-s", $"-screen 0 800x700x24 {display}"];
        string[] shoot =
        [
            "dotnet", Path.Combine(AppContext.BaseDirectory, "Brinecast.Desktop.dll"),
            "--profile", _folder,
            "--size", "360x640",
            "--shot", Picture,
            "--at", "5",
        ];
        var start = new ProcessStartInfo("xvfb-run", [.. screen, .. shoot]) { RedirectStandardError = true };
        using var game = Process.Start(start)!;
        var errors = game.StandardError.ReadToEndAsync();
        // Even a busy machine needs less time than that. If the game hung, it would keep all other tests from running.
        if (!game.WaitForExit(TimeSpan.FromMinutes(5))) game.Kill(entireProcessTree: true);
        game.WaitForExit();
        return (game.ExitCode, errors.Result);
    }

    [Fact]
    public void The_game_opens_its_window_and_shows_sky_sea_and_fish()
    {
        if (!OperatingSystem.IsLinux()) return;
        var (answer, errors) = Shoot("");
        Assert.True(answer == 0, errors);
        // A window without its scene is one colour, which is a small file.
        Assert.True(new FileInfo(Picture).Length > 60_000, errors);
    }

    [Fact]
    public void Without_OpenGL_it_says_so_in_a_sentence()
    {
        if (!OperatingSystem.IsLinux()) return;
        Assert.Equal((1, "The window didn't open. Is there a driver for OpenGL 3.3?\n"), Shoot("-extension GLX"));
    }
}
