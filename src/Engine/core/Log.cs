using System.Text.RegularExpressions;

namespace Brinecast.Engine;

public enum LogLevel { Info, Warning, Error }

/// <summary>What the game has to tell its developers. Players never see it.</summary>
public static partial class Log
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
        if (level >= Least) Written?.Invoke(level, Commands().Replace(text.ReplaceLineEndings(), "?"));
    }

    // Control characters. Part of the text may come from a stranger, and a terminal would obey them.
    [GeneratedRegex(@"[\p{Cc}-[\r\n\t]]")]
    private static partial Regex Commands();
}
