using Brinecast.Engine;

namespace Brinecast.Art;

/// <summary>Models icons beside the game, one after the other: they are asked for in the middle of a play.</summary>
static class IconModels
{
    const int Kept = 12;                                             // of those that were found: the same icon is often wanted in two sizes

    // Used again for each icon, or the lists would leave several times a model's size behind.
    static readonly Clay Single = new Clay().FacingViewer(), Heap = new Clay(0.8f).FacingViewer();      // heaps are many things, each of them small

    static readonly TaskScheduler OneByOne = new ConcurrentExclusiveSchedulerPair().ExclusiveScheduler;
    static readonly Dictionary<string, Task<Shape>> Models = [];
    static readonly Queue<string> Found = [];

    /// <summary>Null until it is done.</summary>
    public static Shape? Find(string name, Action<Clay> model, bool isHeap)
    {
        if (!Models.TryGetValue(name, out var made)) Models[name] = made = Task.Factory.StartNew(() => Make(model, isHeap), default, default, OneByOne);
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
