using System.Text.Json;
using Brinecast.Engine;

namespace Brinecast.Client;

// The lists that others keep on the net. The game goes on without them.
static class WebList
{
    // Null when there is none, or one that makes no sense.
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
