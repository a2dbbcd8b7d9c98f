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
    foreach (var source in Directory.GetFiles(sources, "*.txt").Order())
    {
        var table = Path.GetFileNameWithoutExtension(source);
        File.WriteAllText(Path.Combine(tables, table + ".txt"), TableSource.Generate(table, File.ReadAllText(source)));
        Console.WriteLine($"{tables}/{table}.txt");
    }
    return 0;
}
catch (FormatException e)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
