using Brinecast.Art;
using Brinecast.Client;
using Brinecast.Engine;

Log.Written += (level, text) => Console.Error.WriteLine($"{level}: {text}");
SoundBook.Register();
ArtBook.Register();
using var world = new World();
world.Set(new Profile(Profile.DefaultFolder));
using var window = new WindowHost(world, "Brinecast");
if (args is ["--gallery", var folder]) { Gallery.Save(folder); return; }
Interface.Load();
DemoScene.Start();
window.Run();
