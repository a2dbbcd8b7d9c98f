using Brinecast.Engine;

Log.Written += (level, text) => Console.Error.WriteLine($"{level}: {text}");
using var world = new World();
using var window = new WindowHost(world, "Brinecast");
window.Run();
