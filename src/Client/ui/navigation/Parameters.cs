using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The arguments of a view or a scene. It is emptied right after they were shown: copy what you keep.</summary>
public sealed class Parameters : Dictionary<string, object?>
{
    readonly HashSet<string> _read = [];

    /// <summary>Holds something for whichever screen it comes to.</summary>
    public bool IsForAny { get; set; }

    /// <summary>The keys that nobody asked for: most likely misspelt.</summary>
    public IEnumerable<string> Unread => IsForAny ? [] : Keys.Except(_read);

    public new void Clear()
    {
        base.Clear();
        _read.Clear();
        IsForAny = false;
    }

    public new bool TryGetValue(string key, out object? value)
    {
        _read.Add(key);
        return base.TryGetValue(key, out value);
    }

    /// <summary>A reference that is missing gives null; a missing value is a fault of the caller.</summary>
    public T? GetValue<T>(string key) => TryGetValue(key, out object? value) ? As<T>(key, value)
        : default(T) == null ? default : throw new KeyNotFoundException($"The view was opened without '{key}'");

    public T? GetValueOrDefault<T>(string key, T? otherwise = default) => TryGetValue(key, out object? value) ? As<T>(key, value) : otherwise;

    // Members of enumerations and their numbers serve for one another.
    static T? As<T>(string key, object? value)
    {
        if (value is T same) return same;
        if (value == null && default(T) == null) return default;
        var type = Nullable.GetUnderlyingType(typeof(T)) ?? typeof(T);
        if (type.IsEnum && value is int or Enum) return (T)Enum.ToObject(type, value);
        if (type == typeof(int) && value is Enum) return (T)(object)Convert.ToInt32(value);
        throw new InvalidCastException($"'{key}' is a {value?.GetType().Name ?? "null"}, not a {typeof(T).Name}");
    }
}

public static class ParametersPool
{
    sealed class Bags() : ObjectPool<Parameters>(null, static bag => bag.Clear());

    public static Parameters Get() => World.Current.Get<Bags>().Get();
    public static void Release(Parameters bag) => World.Current.Get<Bags>().Release(bag);
}
