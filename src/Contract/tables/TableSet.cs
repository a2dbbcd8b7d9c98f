namespace Brinecast.Contract;

/// <summary>
/// All tables of one load. Each table is a field named after it, with GetFish(index), GetFishRaw() and GetFishCount() beside it: see
/// TableSetGenerator.
/// </summary>
public sealed partial class TableSet
{
    readonly Dictionary<Type, TableIndex> _byRecord;

    public TableSet()
    {
        All = AllTables();
        _byRecord = All.ToDictionary(table => table.RecordType);
    }

    /// <summary>The client's tables, through which tb_Fish.Manager and tb_Fish.Objects answer. Empty until the client has loaded them.</summary>
    public static TableSet Published { get; set; } = new();

    /// <summary>Tells when a table lacks a row that the game relies on. The content check finds these earlier.</summary>
    public static event Action<string>? Warned;
    internal static void Warn(string message) => Warned?.Invoke(message);

    public IReadOnlyList<TableIndex> All { get; }
    public List<TableProblem> Problems { get; } = [];

    public TableIndex<T> Table<T>() where T : BaseTable, new() => (TableIndex<T>)_byRecord[typeof(T)];
}

/// <summary>
/// Row is the line of the file, the header being line 1; 0 stands for the whole file, which is missing or can't be read as that table.
/// </summary>
public sealed record TableProblem(string Path, int Row, string Reason)
{
    public bool IsWholeTable => Row == 0;
    public override string ToString() => $"[Path: {Path}, Row: {Row}] 잘못된 데이타로 읽을 수 없습니다. {Reason}";
}
