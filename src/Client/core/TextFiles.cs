using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>
/// Reads content/texts/&lt;language&gt;/&lt;feature&gt;/&lt;category&gt;.txt, whose lines are "key = text". Full keys are
/// "&lt;category&gt;/&lt;key&gt;".
/// </summary>
public static class TextFiles
{
    /// <summary>The folder of each language, in the order of eLanguage.</summary>
    public static readonly string[] Folders = ["ko", "en", "zh-Hant", "ja", "fr", "de", "id", "zh-Hans"];

    // In letters. Longer texts are left out: no screen could show them, and a server might send megabytes.
    const int Longest = 10000;

    /// <summary>The texts that came with the game, replaced by those that the server sent. An older server may lack the newest ones.</summary>
    public static Dictionary<string, string> Read(CV_Enum.eLanguage language)
    {
        var texts = Read(language, ContentFolder.Of("texts"));
        string folder = $"texts/{Folders[(int)language]}/";
        foreach (var (key, text) in Read(GameContent.Current.Sent.Where(file => file.Key.StartsWith(folder)))) texts[key] = text;
        return texts;
    }

    public static Dictionary<string, string> Read(CV_Enum.eLanguage language, string textsFolder)
    {
        string folder = Path.Combine(textsFolder, Folders[(int)language]);
        if (!Directory.Exists(folder)) return [];
        return Read(Directory.GetFiles(folder, "*.txt", SearchOption.AllDirectories).ToDictionary(file => file));
    }

    static Dictionary<string, string> Read(IEnumerable<KeyValuePair<string, string>> files)
    {
        var texts = new Dictionary<string, string>();
        foreach (var (path, file) in files)
        {
            string category = Path.GetFileNameWithoutExtension(path) + "/";
            foreach (string line in File.ReadLines(file))
                if (!line.StartsWith('#') && line.Split(" = ", 2) is [var key, { Length: <= Longest } text]) texts[category + key] = text;
        }
        return texts;
    }
}
