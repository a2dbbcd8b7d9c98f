namespace Brinecast.Contract;

/// <summary>The folder beside the program with all that designers edit.</summary>
public static class ContentFolder
{
    public static readonly string Tables = Of("tables"), Views = Of("views");
    public static string Of(string name) => Path.Combine(AppContext.BaseDirectory, "content", name);
}
