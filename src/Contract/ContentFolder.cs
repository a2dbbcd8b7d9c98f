namespace Brinecast.Contract;

/// <summary>What designers edit, as it lies beside the program.</summary>
public static class ContentFolder
{
    public static readonly string Tables = Of("tables"), Views = Of("views");
    public static string Of(string name) => Path.Combine(AppContext.BaseDirectory, "content", name);
}
