/*
 * Puts the category in brackets before each message and hands it to the engine's log, so a warning
 * of the lobby starts with "[Lobby]". The overloads without a category forward to the others with
 * NoName.
 */
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The log of the game. Each line names the part of the game that wrote it.</summary>
public static class GameLog
{
    public enum Category { NoName, Title, Lobby, Partner, InventoryViewModel, InGame }

    public static void Verbose(string message) => Verbose(Category.NoName, message);
    public static void Verbose(Category category, string message) => Log.Info($"[{category}] {message}");

    public static void Warning(string message) => Warning(Category.NoName, message);
    public static void Warning(Category category, string message) => Log.Warning($"[{category}] {message}");

    public static void Error(string message) => Error(Category.NoName, message);
    public static void Error(Category category, string message) => Log.Error($"[{category}] {message}");

    /// <summary>
    /// Takes no category and writes at the error level, passing the exception along with the
    /// message.
    /// </summary>
    public static void Exception(Exception exception, string message = "An exception") => Log.Error($"[{Category.NoName}] {message}", exception);
}
