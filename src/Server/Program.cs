using Brinecast.Contract;
using Brinecast.Server;

// Runs the server alone: Brinecast.Server --data FILE --tables FOLDER [--port N] [--seed N] [--developer]
string? Option(string name) => Array.IndexOf(args, name) is >= 0 and var i && i + 1 < args.Length ? args[i + 1] : null;

if (Option("--data") is not { } data || Option("--tables") is not { } tables)
{
    Console.Error.WriteLine("usage: Brinecast.Server --data FILE --tables FOLDER [--port N] [--seed N] [--developer]");
    return 2;
}
using var server = GameServer.Start(new()
{
    DataFile = data, Tables = TableReader.ReadFolder(tables), Port = int.Parse(Option("--port") ?? "0"),
    Seed = Option("--seed") is { } seed ? int.Parse(seed) : null, Developer = args.Contains("--developer"),
});
Console.WriteLine(server.Address);
var stopped = new ManualResetEventSlim();
Console.CancelKeyPress += (_, stop) => { stop.Cancel = true; stopped.Set(); };
using var term = System.Runtime.InteropServices.PosixSignalRegistration.Create(System.Runtime.InteropServices.PosixSignal.SIGTERM, signal => { signal.Cancel = true; stopped.Set(); });
stopped.Wait();
return 0;
