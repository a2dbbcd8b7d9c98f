namespace Brinecast.Server;

/// <summary>Tells whoever runs the server, or the game with its own server, what they should know.</summary>
public static class ServerLog
{
    /// <summary>
    /// A line that can't be written is lost: the log may lie on the very disk whose failure it tells of, or its terminal was closed.
    /// </summary>
    public static void Write(string text)
    {
        try { Console.Error.WriteLine(text); }
        catch (Exception failed) when (failed is IOException or UnauthorizedAccessException) { }
    }
}
