using System.Text.Json;

namespace Brinecast.Client;

// What this build of the game is, from content/ProjectInformation.json.
public sealed class CV_ProjectInformation
{
    public string BundleVersion { get; init; } = "0.0.0";
    public int BundleCode { get; init; } = 1;
    public int ServerType { get; init; } // 0 Develop, 1 QA, 2 Live
    public bool IsOBT { get; init; }     // open beta: takes its content updates from a folder of its own

    public static CV_ProjectInformation Load() => JsonSerializer.Deserialize<CV_ProjectInformation>(CV_Util.ReadTextFile("ProjectInformation"))!;

    public string SupportUrl { get; init; } = "";       // where players get help; "" where there is no such page
    public string SupportUrlKorean { get; init; } = "";

    public string GetDisplayVersion() => $"Ver {BundleVersion}";
    public string GetDisplayBuildVersion() => $"Ver {BundleVersion}.{BundleCode}.{ServerType switch { 0 => "D", 1 => "Q", 2 => "L", _ => "" }}";
}
