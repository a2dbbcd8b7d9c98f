using System.Net.NetworkInformation;
using System.Security.Cryptography;
using System.Text;

namespace Brinecast.Client;

/// <summary>
/// Tells this computer from others. It is for use on this computer only, and must never be sent or logged; servers know the installation by an id of
/// its own.
/// </summary>
public static class DeviceUniqueIdentifier
{
    const string UnsupportMacAddress = "02:00:00:00:00:00";          // systems that hide the real address report this one

    /// <summary>Gives a digest of the network card's address, or the installation's id when there is no address.</summary>
    public static void GetUniqueIdentifier(Action<string> callback) =>
        callback(FindAddress() is { } address ? ToMd5(address) : CV_SystemInformation.GetUUID());

    public static string ToMd5(string s) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(s)));

    // The address of the wireless card, or of another network card when there is none.
    static string? FindAddress()
    {
        try
        {
            return NetworkInterface.GetAllNetworkInterfaces()
                .Where(card => card.NetworkInterfaceType is NetworkInterfaceType.Wireless80211 or NetworkInterfaceType.Ethernet)
                .OrderByDescending(card => card.NetworkInterfaceType == NetworkInterfaceType.Wireless80211)
                .ThenBy(card => card.Name, StringComparer.Ordinal)
                .Select(card => string.Join(':', card.GetPhysicalAddress().GetAddressBytes().Select(part => $"{part:x2}")))
                .FirstOrDefault(address => address is not ("" or UnsupportMacAddress));
        }
        catch (NetworkInformationException) { return null; }
    }
}
