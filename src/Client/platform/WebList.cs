using System.Text.Json;
using Brinecast.Engine;

namespace Brinecast.Client;

// Reads lists from the net, without which the game can go on.
static class WebList
{
    // Null when the list can't be fetched or read.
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
