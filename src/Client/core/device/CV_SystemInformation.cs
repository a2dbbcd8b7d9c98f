using System.Runtime.InteropServices;
using Brinecast.Engine;

namespace Brinecast.Client;

public static class CV_SystemInformation
{
    // The last part of the installation's id. Nothing of the machine itself is sent anywhere.
    public static string USER_ID => GetUUID()[^12..].ToUpperInvariant();

    public static string OSName => RuntimeInformation.OSDescription;
    public static string ProcessorType => $"{Environment.ProcessorCount} x {RuntimeInformation.OSArchitecture}";
    public static long SystemMemorySize => GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20;     // megabytes

    // Without blanks.
    public static string DeviceModel => $"{OSName} {RuntimeInformation.OSArchitecture}".Replace(' ', '_');

    // Proves to the server that the id is ours. Never to be shown.
    public static string GetInstallSecret() => World.Current.Get<Installation>().Secret;

    // Drawn at random once for each installation: 32 hexadecimal digits.
    public static string GetUUID() => World.Current.Get<Installation>().Id;
}
