using System.Collections;

namespace Brinecast.Contract;

public abstract class TableIndex(string name)
{
    public string Name { get; } = name;
    public abstract int Count { get; }
    public abstract Type RecordType { get; }
    public abstract BaseTable? Find(int index);
    internal abstract BaseTable NewRecord();
    internal abstract bool TryAdd(BaseTable record);
}

/// <summary>The rows of one table, in the order of the file.</summary>
public sealed class TableIndex<T>(string name) : TableIndex(name), IReadOnlyCollection<T> where T : BaseTable, new()
{
    readonly List<T> _rows = [];
    readonly Dictionary<int, T> _byIndex = [];

    public IReadOnlyList<T> Objects => _rows;
    public override int Count => _rows.Count;
    public override Type RecordType => typeof(T);

    public T? GetItemByIndex(int index) => _byIndex.GetValueOrDefault(index);
    /// <summary>
    /// The one row that matches. Where there are several or none, this gives a warning and returns the first one or null. The content check tells
    /// designers of such faults earlier.
    /// </summary>
    public T? Only(string wanted, Func<T, bool> matches)
    {
        var found = _rows.Where(matches).Take(2).ToList();
        if (found.Count != 1) TableSet.Warn($"{Name}: {(found.Count == 0 ? "no row" : "several rows")} with {wanted}");
        return found.FirstOrDefault();
    }

    public override BaseTable? Find(int index) => GetItemByIndex(index);

    internal override BaseTable NewRecord() => new T();

    internal override bool TryAdd(BaseTable record)
    {
        if (!_byIndex.TryAdd(record.Index, (T)record)) return false;
        _rows.Add((T)record);
        return true;
    }

    public List<T>.Enumerator GetEnumerator() => _rows.GetEnumerator();
    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
