using System.Net.NetworkInformation;
using System.Security.Cryptography;
using System.Text;

namespace Brinecast.Client;

/// <summary>Tells this computer from others. It is for use on this computer only, and never to be sent or logged; servers know the installation by an id of its own.</summary>
public static class DeviceUniqueIdentifier
{
    const string UnsupportMacAddress = "02:00:00:00:00:00";              // what stands where a system keeps the real one to itself

    /// <summary>Without an address the installation's id has to do.</summary>
    public static void GetUniqueIdentifier(Action<string> callback) => callback(FindAddress() is { } address ? ToMd5(address) : CV_SystemInformation.GetUUID());

    public static string ToMd5(string s) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(s)));

    // Of the wireless card, else of whatever is built in.
    static string? FindAddress()
    {
        try
        {
            return NetworkInterface.GetAllNetworkInterfaces()
                .Where(card => card.NetworkInterfaceType is NetworkInterfaceType.Wireless80211 or NetworkInterfaceType.Ethernet)
                .OrderByDescending(card => card.NetworkInterfaceType == NetworkInterfaceType.Wireless80211).ThenBy(card => card.Name, StringComparer.Ordinal)
                .Select(card => string.Join(':', card.GetPhysicalAddress().GetAddressBytes().Select(part => $"{part:x2}")))
                .FirstOrDefault(address => address is not ("" or UnsupportMacAddress));
        }
        catch (NetworkInformationException) { return null; }
    }
}
