using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The arguments of a view or a scene. They are cleared right after it was shown, so it has to copy what it needs later.</summary>
public sealed class Parameters : Dictionary<string, object?>
{
    readonly HashSet<string> _read = [];

    /// <summary>Set by callers that don't know which screen will open: then it is no mistake when a screen doesn't read a key.</summary>
    public bool IsForAny { get; set; }

    /// <summary>The keys that the view never asked for. Most likely they are misspelt.</summary>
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

    /// <summary>Without the key it returns null for a class, and throws for a number or another value type, which the caller has to give.</summary>
    public T? GetValue<T>(string key) =>
        TryGetValue(key, out object? value) ? As<T>(key, value)
        : default(T) == null ? default
        : throw new KeyNotFoundException($"The view was opened without '{key}'");

    public T? GetValueOrDefault<T>(string key, T? otherwise = default) => TryGetValue(key, out object? value) ? As<T>(key, value) : otherwise;

    // Callers may give the member of an enumeration or its number; the view gets the one that it asks for.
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
