using Brinecast.Contract;

namespace Brinecast.Client;

// Reads content/texts/<language>/<feature>/<category>.txt, whose lines are "key = text". Full keys are "<category>/<key>".
public static class TextFiles
{
    // By eLanguage.
    public static readonly string[] Folders = ["ko", "en", "zh-Hant", "ja", "fr", "de", "id", "zh-Hans"];

    public static Dictionary<string, string> Read(CV_Enum.eLanguage language, string? textsFolder = null)
    {
        var texts = new Dictionary<string, string>();
        var folder = Path.Combine(textsFolder ?? ContentFolder.Texts, Folders[(int)language]);
        if (!Directory.Exists(folder)) return texts;
        foreach (var file in Directory.GetFiles(folder, "*.txt", SearchOption.AllDirectories))
        {
            var category = Path.GetFileNameWithoutExtension(file) + "/";
            foreach (var line in File.ReadLines(file))
                if (!line.StartsWith('#') && line.Split(" = ", 2) is [var key, var text]) texts[category + key] = text;
        }
        return texts;
    }
}
