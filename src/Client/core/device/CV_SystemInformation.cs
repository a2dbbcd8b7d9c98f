using System.Runtime.InteropServices;
using Brinecast.Engine;

namespace Brinecast.Client;

public static class CV_SystemInformation
{
    /// <summary>The last 12 digits of the installation's id. They are random, and tell nothing about the machine.</summary>
    public static string USER_ID => UserIdOf(GetUUID());
    internal static string UserIdOf(string uuid) => uuid[^12..].ToUpperInvariant();

    public static string OSName => RuntimeInformation.OSDescription;
    public static string ProcessorType => $"{Environment.ProcessorCount} x {RuntimeInformation.OSArchitecture}";
    public static long SystemMemorySize => GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20;         // megabytes

    /// <summary>The system and the kind of processor, without spaces.</summary>
    public static string DeviceModel => $"{OSName} {RuntimeInformation.OSArchitecture}".Replace(' ', '_');

    /// <summary>Proves to the server that the id is ours. Never to be shown.</summary>
    public static string GetInstallSecret() => World.Current.Get<Installation>().Secret;

    /// <summary>Drawn at random once for each installation: 32 hexadecimal digits.</summary>
    public static string GetUUID() => World.Current.Get<Installation>().Id;
}
