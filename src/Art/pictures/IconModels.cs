using Brinecast.Engine;

namespace Brinecast.Art;

/// <summary>
/// Models icons in the background, one after the other: they are asked for in the middle of a play, which must not stutter.
/// </summary>
static class IconModels
{
    const int Kept = 12;                                             // models kept after use: the same icon is often wanted in two sizes

    // The same clay serves for each icon, as new ones would leave much memory behind. Heaps consist of many small things, which need less detail.
    static readonly Clay Single = new Clay().FacingViewer(), Heap = new Clay(0.8f).FacingViewer();

    static readonly TaskScheduler OneByOne = new ConcurrentExclusiveSchedulerPair().ExclusiveScheduler;
    static readonly Dictionary<string, Task<Shape>> Models = [];
    static readonly Queue<string> Found = [];

    /// <summary>Gives the icon's shape, or null while it is still being made: then ask again.</summary>
    public static Shape? Find(string name, Action<Clay> model, bool isHeap)
    {
        if (!Models.TryGetValue(name, out var made))
            Models[name] = made = Task.Factory.StartNew(() => Make(model, isHeap), default, default, OneByOne);
        if (!made.IsCompleted) return null;
        if (!Found.Contains(name)) Found.Enqueue(name);
        if (Found.Count > Kept) Models.Remove(Found.Dequeue());
        return made.GetAwaiter().GetResult();
    }

    static Shape Make(Action<Clay> model, bool isHeap)
    {
        var clay = (isHeap ? Heap : Single).Clear();
        model(clay);
        return clay.Build();
    }
}
