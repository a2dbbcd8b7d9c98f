using Brinecast.Art;
using Brinecast.Client;
using Brinecast.Engine;

namespace Brinecast.Desktop;

/// <summary>
/// Saves contact sheets of every view with its made-up data. Pages and boxes are shown in front of the harbour; the parts of which they are made are
/// on sheets of their own.
/// </summary>
static class ViewGallery
{
    const int Columns = 5, OnSheet = 10, Gap = 6, PartWidth = 480, PartHeight = 300, PartsOnSheet = 30;
    static readonly byte[] Ground = [41, 140, 237, 255];             // the colour behind the parts
    const int Width = 480;                                           // pixels: how wide a page is on its sheet
    const int Margin = 20;                                           // pixels around a part
    const int FewestEdges = 500;                                     // a view with fewer edges between colours shows nothing, see HasDetail
    const float Large = 0.2f;                                        // a view that covers less than this share of the screen is a part

    public static void Save(World world, WindowHost window, string folder)
    {
        var host = new HeadlessHost(world);
        var stage = new SceneObject("Views").AddComponent<Overlay>().Object;
        var harbour = HarbourScene.Build().Object;
        var before = world.Scenes.Active.Roots.ToHashSet();
        harbour.SetActive(false);
        var blank = window.TakePicture();
        List<Pixels> pages = [], parts = [];
        foreach (string name in Templates.Current.Names)
        {
            try
            {
                Show(name);
                var alone = window.TakePicture();
                var (left, top, right, bottom) = Differs(alone, blank);
                if (!HasDetail(alone, left, top, right, bottom)) continue;
                if ((right - left) * (bottom - top) < Large * alone.Width * alone.Height)
                {
                    parts.Add(Fit(alone, left - Margin, top - Margin, right + Margin, bottom + Margin, PartWidth, PartHeight));
                    continue;
                }
                bool hasOwnScene = NewRoots().Any(root => root.GetComponentInChildren<Camera>() != null);
                Clear();
                harbour.SetActive(!hasOwnScene);
                host.Run(0.1f);
                window.TakePicture();                                // a box keeps the picture that was there before it opened
                Show(name);
                pages.Add(Fit(window.TakePicture(), 0, 0, alone.Width, alone.Height, Width, Width * alone.Height / alone.Width));
            }
            catch (Exception e) { Log.Error($"The view {name} can't be shown alone", e); }
            finally
            {
                Clear();
                harbour.SetActive(false);
            }
        }
        harbour.DestroyNow();
        foreach (var (i, sheet) in pages.Chunk(OnSheet).Index())
            Gallery.SaveSheet(Path.Combine(folder, $"views-{i + 1}.png"), Columns, sheet);
        foreach (var (i, sheet) in parts.Chunk(PartsOnSheet).Index())
            Gallery.SaveSheet(Path.Combine(folder, $"views-parts-{i + 1}.png"), Columns, sheet);

        void Show(string name)
        {
            var view = Templates.Current.Open(name, stage);
            view.ShowSample();
            view.Active = true;
            host.Run(1);
        }

        // The scene objects that a view has made outside itself.
        IEnumerable<SceneObject> NewRoots() => world.Scenes.Active.Roots.Where(root => !before.Contains(root));

        void Clear()
        {
            foreach (var thing in stage.Children.Concat(NewRoots()).ToArray()) thing.DestroyNow();
            CV_UiManager.Instance.topInfo.SetActive(false);
        }
    }

    /// <summary>Whether a view shows anything when it is alone. Some are only a plain surface without the page around them.</summary>
    static bool HasDetail(Pixels picture, int left, int top, int right, int bottom)
    {
        int edges = 0;
        for (int y = top; y < bottom; y++)
            for (int x = left + 1; x < right; x++)
            {
                int at = (y * picture.Width + x) * 4;
                if (Math.Abs(picture.Data[at] - picture.Data[at - 4]) + Math.Abs(picture.Data[at + 1] - picture.Data[at - 3]) > 60)
                    edges++;
            }
        return edges > FewestEdges && edges > 0.0068f * (right - left) * (bottom - top);
    }

    // The rectangle in which two pictures differ. It is empty when they are the same.
    static (int Left, int Top, int Right, int Bottom) Differs(Pixels picture, Pixels blank)
    {
        var (left, top, right, bottom) = (picture.Width, picture.Height, 0, 0);
        for (int y = 0; y < picture.Height; y++)
            for (int x = 0; x < picture.Width; x++)
            {
                int at = (y * picture.Width + x) * 4;
                if (picture.Data.AsSpan(at, 3).SequenceEqual(blank.Data.AsSpan(at, 3))) continue;
                (left, top) = (Math.Min(left, x), Math.Min(top, y));
                (right, bottom) = (Math.Max(right, x + 1), Math.Max(bottom, y + 1));
            }
        return right == 0 ? default : (left, top, right, bottom);
    }

    /// <summary>Puts a part of a picture into the middle of a cell for a sheet. The part is made smaller when it is too large.</summary>
    public static Pixels Fit(Pixels from, int left, int top, int right, int bottom, int width, int height)
    {
        (left, top) = (Math.Max(0, left), Math.Max(0, top));
        (right, bottom) = (Math.Min(from.Width, right), Math.Min(from.Height, bottom));
        float scale = MathF.Max(1, MathF.Max((right - left) / (width - 2f * Gap), (bottom - top) / (height - 2f * Gap)));
        int wide = (int)((right - left) / scale), high = (int)((bottom - top) / scale);
        int x0 = (width - wide) / 2, y0 = (height - high) / 2;
        var cell = new Pixels(width, height);
        for (int i = 0; i < cell.Data.Length; i += 4) Ground.AsSpan().CopyTo(cell.Data.AsSpan(i));
        Parallel.For(0, high, y =>
        {
            for (int x = 0; x < wide; x++)
                for (int c = 0; c < 4; c++)
                {
                    int fromX = left + (int)(x * scale);
                    int toX = Math.Max(fromX + 1, left + (int)((x + 1) * scale));
                    int fromY = top + (int)(y * scale);
                    int toY = Math.Max(fromY + 1, top + (int)((y + 1) * scale));
                    int sum = 0;
                    for (int v = fromY; v < toY; v++)
                        for (int u = fromX; u < toX; u++) sum += from.Data[(v * from.Width + u) * 4 + c];
                    cell.Data[((y0 + y) * width + x0 + x) * 4 + c] = (byte)(sum / ((toX - fromX) * (toY - fromY)));
                }
        });
        return cell;
    }
}
