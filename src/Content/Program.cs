/*
 * Regenerates the tables from their sources and then checks the content, in this order because the
 * check reads the tables just written. The exit code is 1 when a problem is found, and for
 * untranslated texts only with --translated.
 */
using Brinecast.Content;

const string sources = "content/source", tables = "content/tables";
if (!Directory.Exists(sources))
{
    Console.Error.WriteLine($"There is no {sources} here. Run this from the folder of the repository.");
    return 1;
}
try
{
    Directory.CreateDirectory(tables);
    // GenerateAll is lazy, so tables written before a faulty source stay on disk.
    foreach (var (table, text) in TableSource.GenerateAll(sources))
    {
        File.WriteAllText(Path.Combine(tables, table + ".txt"), text);
        Console.WriteLine($"{tables}/{table}.txt");
    }

    var problems = ContentCheck.Run("content", "src");
    foreach (string problem in problems) Console.Error.WriteLine(problem);
    bool mustBeTranslated = args.Contains("--translated");
    var untranslated = TextCheck.Untranslated("content/texts", all: mustBeTranslated).ToList();
    foreach (string language in untranslated) Console.WriteLine(language);
    return problems.Count == 0 && (untranslated.Count == 0 || !mustBeTranslated) ? 0 : 1;
}
catch (FormatException e)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
