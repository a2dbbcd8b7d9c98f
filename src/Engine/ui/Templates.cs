using System.Collections;
using System.Reflection;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace Brinecast.Engine;

/// <summary>
/// Builds views from their templates. The game and the check of the content run the same code, but the game throws at the first problem,
/// while the check collects them all.
/// </summary>
public sealed partial class Templates
{
    const BindingFlags Members = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    public static Templates Current => World.Current.Find<Templates>() ?? throw new InvalidOperationException("No templates were loaded");

    const string Shared = "shared/";

    // A view is known by its name alone, whichever folder it lies in, and a fragment by "shared/" and its name.
    readonly Dictionary<string, string> _paths;
    readonly Dictionary<string, Type> _widgets = [];                 // the classes of widgets and views by their names
    readonly Dictionary<string, XElement?> _files = [];              // templates that were read, by the same names as the paths
    readonly Dictionary<(Type, string), PropertyInfo?> _properties = [];
    readonly Dictionary<Type, FieldInfo[]> _required = [];
    List<string>? _problems;                                         // null except during the check

    /// <summary>
    /// Where a piece of template is being built: the view that owns it and, within a fragment, the fragment's parameters, the element
    /// that uses it, and the scope of that element.
    /// </summary>
    sealed record Scope(View View, IReadOnlyDictionary<string, string> Parameters, XElement? Use, Scope? Outside);

    /// <summary>Finds the templates in a folder and reads its styles. The assemblies are those with the game's own views and widgets.</summary>
    public Templates(string folder, params Assembly[] code)
    {
        _paths = Directory.GetFiles(folder, "*.xml", SearchOption.AllDirectories)
            .ToDictionary(file => (Path.GetFileName(Path.GetDirectoryName(file)) == "shared" ? Shared : "") + Path.GetFileNameWithoutExtension(file));
        foreach (var type in code.Prepend(typeof(Widget).Assembly).Distinct().SelectMany(a => a.GetTypes()))
            if (type.IsSubclassOf(typeof(Widget)) && type is { IsAbstract: false, IsGenericTypeDefinition: false }) _widgets.Add(type.Name, type);
        Styles.Current.Read(Load(Path.Combine(folder, "styles.xml")));
        World.Current.Set(this);
    }

    /// <summary>Names of all views that can be opened, in alphabetical order.</summary>
    public IEnumerable<string> Names => _paths.Keys.Where(name => name != "styles" && !name.StartsWith(Shared)).Order(StringComparer.Ordinal);

    public bool Has(string name) => File(name) != null;

    public T Open<T>(SceneObject? parent = null) where T : View => (T)Open(typeof(T).Name, parent);

    /// <summary>Makes a view from the template of that name. Its callbacks begin when all of it is there.</summary>
    public View Open(string name, SceneObject? parent = null)
    {
        var root = File(name) ?? throw new ArgumentException($"no view '{name}'");
        if (!_widgets.TryGetValue(root.Name.LocalName, out var type) || !type.IsSubclassOf(typeof(View)))
            throw new FormatException($"{Where(root)}: no view class '{root.Name}'");
        var thing = new SceneObject(name, parent, active: false);
        try
        {
            var view = Build(type, root, thing);
            thing.SetActive(true);
            return view;
        }
        catch
        {
            thing.DestroyNow();
            throw;
        }
    }

    /// <summary>Builds every template and returns what is wrong, as "file:line: problem".</summary>
    public List<string> Check()
    {
        _problems = [];
        var yard = new SceneObject("check", active: false);
        foreach (string name in Names)
            try
            {
                var root = File(name)!;
                if (_widgets.TryGetValue(root.Name.LocalName, out var type) && type.IsSubclassOf(typeof(View)))
                    Build(type, root, new SceneObject(name, yard));
                else Problem(root, $"no view class '{root.Name}'");
            }
            catch (XmlException e) { _problems.Add($"{name}.xml:{e.LineNumber}: {e.Message}"); }
        yard.DestroyNow();
        var found = _problems.Distinct().ToList();
        _problems = null;
        return found;
    }

    /// <summary>Reports a problem. Inside a fragment it also names the line that uses the fragment, as the fault may be there.</summary>
    void Problem(XObject at, string text, Scope? scope = null)
    {
        string report = $"{Where(at)}: {text}";
        for (; scope?.Use != null; scope = scope.Outside) report += $", used in {Where(scope.Use)}";
        if (_problems == null) throw new FormatException(report);
        _problems.Add(report);
    }

    static string Where(XObject at) => $"{Path.GetFileName(new Uri(at.BaseUri).LocalPath)}:{((IXmlLineInfo)at).LineNumber}";

    static XElement Load(string path) => XDocument.Load(path, LoadOptions.SetLineInfo | LoadOptions.SetBaseUri).Root!;

    XElement? File(string name)
    {
        if (_files.TryGetValue(name, out var root)) return root;
        return _files[name] = _paths.TryGetValue(name, out string? path) ? Load(path) : null;
    }

    // ---- elements ----

    /// <summary>Builds one element of a template: a view, another widget or a fragment. During the check an unknown name gives null.</summary>
    Widget? Build(XElement element, SceneObject parent, Scope scope)
    {
        string name = element.Name.LocalName;
        if (_widgets.TryGetValue(name, out var type) && type.IsSubclassOf(typeof(View)))
        {
            if (File(name) is not { } template)
            {
                Problem(element, $"no template '{name}'", scope);
                return null;
            }
            var view = Build(type, template, new SceneObject(name, parent));
            Apply(view, element, scope);
            return view;
        }
        if (type != null)
        {
            var widget = (Widget)new SceneObject(name, parent).AddComponent(type);
            Apply(widget, element, scope);
            AddChildren(widget, element, scope);
            Built(widget, element, scope);
            return widget;
        }
        if (File(Shared + name) is { } fragment) return BuildFragment(fragment, element, parent, scope);
        Problem(element, $"no widget, view or fragment '{name}'", scope);
        return null;
    }

    /// <summary>Makes a view of that class on the object, from its template.</summary>
    View Build(Type type, XElement root, SceneObject thing)
    {
        var view = (View)thing.AddComponent(type);
        var inside = new Scope(view, new Dictionary<string, string>(), null, null);
        Apply(view, root, inside);
        AddChildren(view, root, inside);
        foreach (var field in Required(type))
            if (field.GetValue(view) is null or IList { Count: 0 }) Problem(root, $"field '{field.Name}' of {type.Name} is not bound");
        Built(view, root, inside);
        return view;
    }

    void Built(Widget widget, XElement element, Scope scope)
    {
        if (_problems != null && widget is View) return;             // not in the check: a view's own code needs a running game
        try { widget.OnBuilt(); }
        catch (FormatException e) { Problem(element, e.Message, scope); }
    }

    /// <summary>
    /// Builds a fragment for the element that uses it. The fragment's attributes are its parameters with their defaults. Other attributes
    /// of the using element go to the fragment's widget, and its children to the place marked by &lt;content/&gt;.
    /// </summary>
    Widget? BuildFragment(XElement fragment, XElement use, SceneObject parent, Scope scope)
    {
        var parameters = fragment.Attributes().ToDictionary(a => a.Name.LocalName, a => a.Value);
        foreach (var attribute in use.Attributes())
            if (parameters.ContainsKey(attribute.Name.LocalName)) parameters[attribute.Name.LocalName] = Resolve(attribute, scope);
        var widget = Build(fragment.Elements().Single(), parent, new Scope(scope.View, parameters, use, scope));
        if (widget != null) Apply(widget, use, scope, except: parameters);
        return widget;
    }

    void AddChildren(Widget parent, XElement element, Scope scope)
    {
        foreach (var child in element.Elements())
            if (child.Name != "content") Build(child, parent.Object, scope);
            else if (scope is { Use: not null, Outside: not null }) AddChildren(parent, scope.Use, scope.Outside);
    }

    // ---- attributes ----

    /// <summary>Sets the widget's properties: first those of the element's style, then its other attributes, except those that are listed.</summary>
    void Apply(Widget widget, XElement element, Scope scope, IReadOnlyDictionary<string, string>? except = null)
    {
        if (element.Attribute("style") is { } named && except?.ContainsKey("style") != true)
            if (Styles.Current.Sets.TryGetValue(Resolve(named, scope), out var style))
                foreach (var attribute in style.Attributes().Where(a => a.Name != "name")) Set(widget, attribute, scope);
            else Problem(named, $"no style '{Resolve(named, scope)}'", scope);
        foreach (var attribute in element.Attributes())
            if (attribute.Name == "style" || except?.ContainsKey(attribute.Name.LocalName) == true) continue;
            else if (attribute.Name == "field") Bind(widget, attribute, scope);
            else Set(widget, attribute, scope);
    }

    [GeneratedRegex(@"\{(\w+)\}")] private static partial Regex Parameter { get; }

    /// <summary>The attribute's text, in which {name} stands for a parameter of the fragment.</summary>
    string Resolve(XAttribute attribute, Scope scope) => !attribute.Value.Contains('{')
        ? attribute.Value
        : Parameter.Replace(attribute.Value, match =>
        {
            if (scope.Parameters.TryGetValue(match.Groups[1].Value, out string? value)) return value;
            Problem(attribute, $"no parameter {match.Value}", scope);
            return "";
        });

    PropertyInfo? Property(Type type, string name)
    {
        if (!_properties.TryGetValue((type, name), out var property))
            _properties[(type, name)] = property =
                type.GetProperty(name, BindingFlags.Instance | BindingFlags.Public | BindingFlags.IgnoreCase) is { SetMethod.IsPublic: true } found
                    ? found
                    : null;
        return property;
    }

    [GeneratedRegex(@"\p{L}{2}")] private static partial Regex Word { get; }

    void Set(Widget widget, XAttribute attribute, Scope scope)
    {
        if (Property(widget.GetType(), attribute.Name.LocalName) is not { } property)
        {
            Problem(attribute, $"{widget.GetType().Name} has no attribute '{attribute.Name}'", scope);
            return;
        }
        string text = Resolve(attribute, scope);
        try
        {
            if (property.Name.EndsWith("Frame") && !Styles.Current.Frames.ContainsKey(text)) throw new FormatException($"no frame '{text}'");
            if (property.Name == "Source" && text != "" && _problems != null && !PictureBook.Knows(text))
                throw new FormatException($"no picture '{text}'");
            if (property.Name is "Text" or "Hint")
            {
                if (Texts.IsKey(text) && !Texts.Current.Knows(text) && _problems != null) throw new FormatException($"no text '{text}'");
                if (!Texts.IsKey(text) && Word.IsMatch(text)) throw new FormatException("words need the key of a text");
                if (Texts.IsKey(text) && widget is Label label)
                {
                    label.Key = text;
                    return;
                }
            }
            if (!typeof(Delegate).IsAssignableFrom(property.PropertyType))
                property.SetValue(widget, property.PropertyType == typeof(Func<SceneObject, Cell>[])
                    ? text.Split(' ').Select(CellMaker).ToArray()
                    : Values.Parse(property.PropertyType, text));
            else if (text != "") property.SetValue(widget, Operation(property.PropertyType, text, scope.View));
        }
        catch (Exception e) when (e is FormatException or ArgumentException or IndexOutOfRangeException or AmbiguousMatchException)
        {
            Problem(attribute, $"{attribute.Name}=\"{text}\": {e.Message}", scope);
        }
    }

    /// <summary>The function that makes cells from the template of that name.</summary>
    Func<SceneObject, Cell> CellMaker(string name)
    {
        if (!_widgets.TryGetValue(name, out var type) || !type.IsSubclassOf(typeof(Cell))) throw new FormatException($"no cell class '{name}'");
        if (!Has(name)) throw new FormatException($"no template '{name}'");
        return parent => (Cell)Open(name, parent);
    }

    // ---- binding ----

    /// <summary>Finds a method of the view by a text such as "OnBuy" or "OnMenu(Shop)". The part in brackets is given to it.</summary>
    static Delegate Operation(Type kind, string text, View view)
    {
        string[] parts = text.TrimEnd(')').Split('(');
        var method = Inherited(view.GetType())
                .Select(t => t.GetMethod(parts[0], Members | BindingFlags.DeclaredOnly))
                .FirstOrDefault(m => m != null)
            ?? throw new FormatException($"{view.GetType().Name} has no operation '{parts[0]}'");
        var wanted = method.GetParameters();
        if (parts.Length == 2)
        {
            if (wanted.Length != 1 || kind != typeof(Action)) throw new FormatException($"'{parts[0]}' takes no argument here");
            object?[] argument = [Values.Parse(wanted[0].ParameterType, parts[1])];
            return new Action(() => method.Invoke(view, BindingFlags.DoNotWrapExceptions, null, argument, null));
        }
        if (kind == typeof(Action<object>) && wanted.Length == 1)
            return (object item) => { method.Invoke(view, BindingFlags.DoNotWrapExceptions, null, [item], null); };
        return Delegate.CreateDelegate(kind, view, method, throwOnBindFailure: false)
            ?? throw new FormatException($"'{parts[0]}' takes other parameters");
    }

    /// <summary>Puts the widget into the view's field; a field that is a list collects all widgets that name it.</summary>
    void Bind(Widget widget, XAttribute attribute, Scope scope)
    {
        string name = Resolve(attribute, scope);
        if (name == "") return;
        var field = Inherited(scope.View.GetType()).Select(t => t.GetField(name, Members)).FirstOrDefault(f => f != null);
        if (field == null) Problem(attribute, $"{scope.View.GetType().Name} has no field '{name}'", scope);
        else if (field.FieldType.IsInstanceOfType(widget)) field.SetValue(scope.View, widget);
        else if (field.GetValue(scope.View) is IList list && field.FieldType.GenericTypeArguments is [var item] && item.IsInstanceOfType(widget))
            list.Add(widget);
        else Problem(attribute, $"field '{name}' is no {widget.GetType().Name}", scope);
    }

    /// <summary>The fields that a template has to fill: readonly ones for widgets and lists of widgets that aren't nullable.</summary>
    FieldInfo[] Required(Type type)
    {
        if (_required.TryGetValue(type, out var fields)) return fields;
        var nullability = new NullabilityInfoContext();
        return _required[type] =
        [
            .. Inherited(type)
                .SelectMany(t => t.GetFields(Members | BindingFlags.DeclaredOnly))
                .Where(f => f.IsInitOnly
                    && (f.FieldType.IsAssignableTo(typeof(Widget))
                        || (f.FieldType.IsGenericType
                            && f.FieldType.GetGenericTypeDefinition() == typeof(List<>)
                            && f.FieldType.GenericTypeArguments[0].IsAssignableTo(typeof(Widget))))
                    && nullability.Create(f).ReadState != NullabilityState.Nullable)
        ];
    }

    /// <summary>The view's class and its base classes, each to be searched by itself: reflection doesn't show inherited private members.</summary>
    static IEnumerable<Type> Inherited(Type? type)
    {
        for (; type != null && type != typeof(View); type = type.BaseType) yield return type;
    }
}
