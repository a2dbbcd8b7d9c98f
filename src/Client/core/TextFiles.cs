using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>Reads content/texts/&lt;language&gt;/&lt;feature&gt;/&lt;category&gt;.txt, whose lines are "key = text". Full keys are "&lt;category&gt;/&lt;key&gt;".</summary>
public static class TextFiles
{
    /// <summary>By eLanguage.</summary>
    public static readonly string[] Folders = ["ko", "en", "zh-Hant", "ja", "fr", "de", "id", "zh-Hans"];

    public static Dictionary<string, string> Read(CV_Enum.eLanguage language) => Read(GameContent.Current.In("texts/" + Folders[(int)language]));

    public static Dictionary<string, string> Read(CV_Enum.eLanguage language, string textsFolder) => Path.Combine(textsFolder, Folders[(int)language]) is var folder && Directory.Exists(folder)
        ? Read(Directory.GetFiles(folder, "*.txt", SearchOption.AllDirectories).Select(file => (file, file))) : [];

    static Dictionary<string, string> Read(IEnumerable<(string Path, string File)> files)
    {
        var texts = new Dictionary<string, string>();
        foreach (var (path, file) in files)
        {
            string category = Path.GetFileNameWithoutExtension(path) + "/";
            foreach (string line in File.ReadLines(file))
                if (!line.StartsWith('#') && line.Split(" = ", 2) is [var key, var text]) texts[category + key] = text;
        }
        return texts;
    }
}
