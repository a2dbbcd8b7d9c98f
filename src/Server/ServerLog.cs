namespace Brinecast.Server;

/// <summary>What whoever runs the server should know.</summary>
static class ServerLog
{
    /// <summary>It may lie on the same full disk of which it tells, and must not make matters worse.</summary>
    public static void Write(string text)
    {
        try { Console.Error.WriteLine(text); }
        catch (IOException) { }
    }
}
