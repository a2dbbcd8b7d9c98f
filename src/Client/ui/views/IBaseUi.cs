using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>A view that finds the widgets in it by the names of their objects. Of several with the same name it finds the first.</summary>
public abstract class IBaseUi : ViewController
{
    protected IReadOnlyDictionary<string, Button> Buttons => field ??= ByName<Button>();
    protected IReadOnlyDictionary<string, Label> Labels => field ??= ByName<Label>();
    protected IReadOnlyDictionary<string, Picture> Sprites => field ??= ByName<Picture>();
    protected IReadOnlyDictionary<string, Widget> RectTransforms => field ??= ByName<Widget>();

    Dictionary<string, T> ByName<T>() where T : Widget
    {
        var found = new Dictionary<string, T>();
        foreach (var widget in Object.GetComponentsInChildren<T>()) found.TryAdd(widget.Name, widget);
        return found;
    }
}
