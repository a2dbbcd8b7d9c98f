namespace Brinecast.Server;

/// <summary>Tells whoever runs the server what they should know.</summary>
static class ServerLog
{
    /// <summary>A line that can't be written is lost: the log may lie on the very disk whose failure it tells of.</summary>
    public static void Write(string text)
    {
        try { Console.Error.WriteLine(text); }
        catch (Exception failed) when (failed is IOException or UnauthorizedAccessException) { }
    }
}
