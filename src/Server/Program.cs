using System.Net.Sockets;
using System.Runtime.InteropServices;
using Brinecast.Contract;
using Brinecast.Server;

// Runs the server alone: Brinecast.Server --data FILE --tables FOLDER [--port N] [--seed N] [--developer]
string? Option(string name) => Array.IndexOf(args, name) is >= 0 and var i && i + 1 < args.Length ? args[i + 1] : null;

int port = 0, seed = 0;
if (Option("--data") is not { } data
    || Option("--tables") is not { } tables
    || !int.TryParse(Option("--port") ?? "0", out port) || port is < 0 or > 65535
    || !int.TryParse(Option("--seed") ?? "0", out seed))
{
    Console.Error.WriteLine("usage: Brinecast.Server --data FILE --tables FOLDER [--port N] [--seed N] [--developer]");
    return 2;
}
if (!Directory.Exists(tables))
{
    Console.Error.WriteLine($"There is no folder {tables}.");
    return 1;
}
var read = TableReader.ReadFolder(tables);
foreach (var problem in read.Problems)
    Console.Error.WriteLine(problem.IsWholeTable
        ? $"{problem.Path}: {problem.Reason}"
        : $"{problem.Path}, line {problem.Row} is left out: {problem.Reason}");
if (read.Problems.Exists(problem => problem.IsWholeTable)) return 1;
if (read.Problems.Count == 0)                            // else the check would complain about each reference to a row that was left out
    foreach (string fault in TableCheck.Run(read)) Console.Error.WriteLine(fault);

GameServer server;
try
{
    server = GameServer.Start(new()
    {
        DataFile = data, Tables = read, TablesFolder = tables, Port = port, Seed = Option("--seed") == null ? null : seed,
        Developer = args.Contains("--developer"), Build = CV_ProjectInformation.Load(Path.Combine(tables, "..")),
    });
}
catch (StorageException e) when (e.IsDamaged)
{
    Console.Error.WriteLine($"{e.Message}\nMove that file away, and the server goes on with its last good copy.");
    return 1;
}
catch (Exception e) when (e is IOException or UnauthorizedAccessException)       // a port that is in use also ends here
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
catch (SocketException e)                                // such as for port 80, which only an administrator may use
{
    Console.Error.WriteLine($"Port {port} can't be used: {e.Message}");
    return 1;
}
using var running = server;
Console.WriteLine(server.Address);
if (port == 0)
    Console.Error.WriteLine("Choose a port with --port: this address is only valid until the server ends, "
        + "and players can only reach their accounts at the address where they made them.");

// Ctrl+C and the system's signal to end only wake the program up, so that the server is closed properly.
var stopped = new ManualResetEventSlim();
Console.CancelKeyPress += (_, stop) =>
{
    stop.Cancel = true;
    stopped.Set();
};
using var term = PosixSignalRegistration.Create(PosixSignal.SIGTERM, signal =>
{
    signal.Cancel = true;
    stopped.Set();
});
stopped.Wait();
return 0;
