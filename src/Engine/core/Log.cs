using System.Text;

namespace Brinecast.Engine;

public enum LogLevel { Info, Warning, Error }

/// <summary>What the game has to tell its developers. Players never see it.</summary>
public static class Log
{
    /// <summary>Gets every entry. Tests listen here: one in which an error was logged fails.</summary>
    public static event Action<LogLevel, string>? Written;

    /// <summary>Entries below this level are dropped before they reach anyone.</summary>
    public static LogLevel Least { get; set; } = LogLevel.Info;

    public static void Info(string text) => Write(LogLevel.Info, text);
    public static void Warning(string text) => Write(LogLevel.Warning, text);
    public static void Error(string text, Exception? cause = null) => Write(LogLevel.Error, cause == null ? text : $"{text}: {cause}");

    static void Write(LogLevel level, string text)
    {
        if (level >= Least) Written?.Invoke(level, text);
    }

    /// <summary>Appends entries with their time to a file, so that a player can send it in.</summary>
    public static IDisposable ToFile(string path)
    {
        var writer = new StreamWriter(path, append: false, new UTF8Encoding(false)) { AutoFlush = true };
        void Append(LogLevel level, string text) { lock (writer) writer.WriteLine($"{DateTime.UtcNow:yyyy-MM-dd HH:mm:ss} {level}: {text}"); }
        Written += Append;
        return new Ending(() => { Written -= Append; lock (writer) writer.Dispose(); });
    }
}

/// <summary>Does something once when it is disposed.</summary>
public sealed class Ending(Action action) : IDisposable
{
    Action? _action = action;
    public void Dispose() => Interlocked.Exchange(ref _action, null)?.Invoke();
}
