/*
 * Reads the options, answers help and economy trials directly, and leaves other runs to a Session,
 * whose result becomes the exit code. Wrong options give 2.
 */
using System.Globalization;
using Brinecast.Desktop;
using Brinecast.Engine;
using Brinecast.Server;

Memory.ReturnLargeBlocks();
// Set before anything is parsed or printed, and for new threads too, so numbers look alike on each
// machine.
CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
Options options;
try { options = Options.Read(args); }
catch (ArgumentException wrong)
{
    Console.Error.WriteLine(wrong.Message);
    return 2;
}
if (options.WantsHelp)
{
    Console.WriteLine(Options.Help);
    return 0;
}
if (options.Economy > 0)
{
    EconomyTrials.Run(options.Economy, Console.WriteLine);
    return 0;
}
Log.Least = options.Developer || options is { View: not null, Shot: null } ? LogLevel.Info : LogLevel.Warning;
Log.Written += static (level, text) => ServerLog.Write($"{level}: {text}");
TaskScheduler.UnobservedTaskException += static (_, failed) => Log.Error("A task failed, and nobody asked", failed.Exception);
// Disposed on failure as well, which deletes the folder of a fleeting run.
using var session = new Session(options);
try { return session.Run(); }
catch (Exception failed) when (options.IsUnattended && failed is IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(failed.Message);                         // such as a folder in which the picture can't be saved
    return 1;
}
