using System.Text.Json;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Reads lists from the net, without which the game can go on.</summary>
static class WebList
{
    /// <summary>Null when the list can't be fetched or read.</summary>
    public static async Task<T?> Read<T>(string address) where T : class
    {
        if (await Web.Download(address) is not { } text) return null;
        try { return JsonSerializer.Deserialize<T>(text, CV_Save.Json); }
        catch (JsonException e)
        {
            GameLog.Warning(GameLog.Category.Lobby, $"{address} is no {typeof(T).Name}: {e.Message}");
            return null;
        }
    }
}
