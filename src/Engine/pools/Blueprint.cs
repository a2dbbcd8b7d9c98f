namespace Brinecast.Engine;

/// <summary>Makes copies of one kind of scene object.</summary>
public sealed class Blueprint(string name, Func<SceneObject?, SceneObject> make)
{
    public string Name { get; } = name;

    /// <summary>The builder adds components and children to a new object, which is only switched on when all of it is there.</summary>
    public Blueprint(string name, Action<SceneObject> build) : this(name, parent => Build(name, parent, build)) { }

    /// <summary>Makes an object below the parent, named as the blueprint.</summary>
    public SceneObject Make(SceneObject? parent = null)
    {
        var thing = make(parent);
        thing.Name = Name;
        return thing;
    }

    static SceneObject Build(string name, SceneObject? parent, Action<SceneObject> build)
    {
        var thing = new SceneObject(name, parent, active: false);
        try { build(thing); }
        catch
        {
            thing.DestroyNow();
            throw;
        }
        thing.SetActive(true);
        return thing;
    }
}

/// <summary>
/// Finds the blueprint for a resource's name, such as "Prefabs/0_Pool/Effect/Bubbles". Whoever builds such objects registers here.
/// "\" serves as "/". The case of letters only matters in the names that the function of a registered folder gets.
/// </summary>
public static class Blueprints
{
    static readonly Dictionary<string, Blueprint> Known = new(StringComparer.OrdinalIgnoreCase);
    static readonly Dictionary<string, Func<string, Blueprint?>> Folders = new(StringComparer.OrdinalIgnoreCase);

    public static void Register(string path, Action<SceneObject> build) => Known[Tidy(path)] = new(NameOf(path), build);

    /// <summary>Registers a folder in which the names come from tables. The function gets a name and returns its blueprint, or null.</summary>
    public static void RegisterFolder(string folder, Func<string, Blueprint?> find) => Folders[Tidy(folder).TrimEnd('/')] = find;

    public static Blueprint? Find(string path)
    {
        path = Tidy(path);
        if (Known.TryGetValue(path, out var blueprint)) return blueprint;
        return Folders.TryGetValue(path[..Math.Max(0, path.LastIndexOf('/'))], out var find) ? find(NameOf(path)) : null;
    }

    static string Tidy(string path) => path.Replace('\\', '/');
    static string NameOf(string path) => path[(path.LastIndexOfAny(['/', '\\']) + 1)..];
}
