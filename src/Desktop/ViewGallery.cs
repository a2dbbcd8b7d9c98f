using Brinecast.Art;
using Brinecast.Engine;

namespace Brinecast.Desktop;

/// <summary>Every view with its made-up data, half its size, so many on a sheet.</summary>
static class ViewGallery
{
    const int Columns = 8, OnSheet = 24, Gap = 4;

    public static void Save(World world, WindowHost window, string folder)
    {
        var host = new HeadlessHost(world);
        var stage = new SceneObject("Views").AddComponent<Overlay>().Object;
        var shots = new List<Pixels>();
        foreach (string name in Templates.Current.Names)
        {
            try
            {
                var view = Templates.Current.Open(name, stage);
                view.ShowSample();
                view.Active = true;
                host.Run(1);
                shots.Add(Half(window.TakePicture()));
            }
            catch (Exception e) { Log.Error($"The view {name} can't be shown alone", e); }
            foreach (var view in stage.Children.ToArray()) view.DestroyNow();
        }
        foreach (var (i, sheet) in shots.Chunk(OnSheet).Index()) Gallery.SaveSheet(Path.Combine(folder, $"views-{i + 1}.png"), Columns, sheet);
    }

    public static Pixels Half(Pixels from)
    {
        var half = new Pixels(from.Width / 2, from.Height / 2);
        for (int y = Gap; y < half.Height; y++)
            for (int x = Gap; x < half.Width; x++)
                for (int c = 0; c < 4; c++)
                {
                    int at = (2 * y * from.Width + 2 * x) * 4 + c, below = at + from.Width * 4;
                    half.Data[(y * half.Width + x) * 4 + c] = (byte)((from.Data[at] + from.Data[at + 4] + from.Data[below] + from.Data[below + 4]) / 4);
                }
        return half;
    }
}
