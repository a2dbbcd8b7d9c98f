using Brinecast.Engine;
using Raylib_cs;

namespace Brinecast.Art;

/// <summary>Contact sheets: everything of a kind in one picture, to be looked at.</summary>
public static class Gallery
{
    public static void Save(string folder)
    {
        Directory.CreateDirectory(folder);
        string[] codes = [.. FishLooks.Codes], icons = [.. Pictures.IconNames];
        SaveSheet(Path.Combine(folder, "fish.png"), 8, [.. codes.Select(code => FishModel.Photograph(code, 240, 190, 1.1f))]);
        PersonLook[] people = [PersonLook.Wren, PersonLook.Tamsin, PersonLook.Barnaby];
        SaveSheet(Path.Combine(folder, "people.png"), 3, [.. new[] { 200, 90, 0 }.SelectMany(turn => people.Select(look => Photo.Take(thing => Person.Build(new SceneObject("Person", thing) { LocalPosition = new(0, -0.9f, 0) }, look), 420, 420, 1.0f, right: turn, up: 8)))]);
        SaveSheet(Path.Combine(folder, "icons.png"), 10, [.. icons.Select(name => PictureBook.Paint(name, 128))]);
    }

    public static void SaveSheet(string path, int columns, Pixels[] pictures)
    {
        int width = pictures[0].Width, height = pictures[0].Height, rows = (pictures.Length + columns - 1) / columns;
        var sheet = Raylib.GenImageColor(columns * width, rows * height, new Color(190, 232, 246, 255));
        for (int n = 0; n < pictures.Length; n++)
            for (int y = 0; y < height; y++)
                for (int x = 0; x < width; x++)
                {
                    int i = (y * width + x) * 4;
                    var data = pictures[n].Data;
                    float under = 1 - data[i + 3] / 255f;
                    Raylib.ImageDrawPixel(ref sheet, n % columns * width + x, n / columns * height + y, new Color((byte)(data[i] + 190 * under), (byte)(data[i + 1] + 232 * under), (byte)(data[i + 2] + 246 * under), (byte)255));
                }
        Raylib.ExportImage(sheet, path);
        Raylib.UnloadImage(sheet);
    }
}
