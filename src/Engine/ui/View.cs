namespace Brinecast.Engine;

/// <summary>
/// The class behind a template's root. The template fills its readonly fields that hold widgets. Only nullable ones may stay empty: with any other
/// empty one the view can't be opened, and the check of the content reports it. A field for a widget that the code sets itself isn't readonly.
/// </summary>
public abstract class View : Widget
{
    /// <summary>Fills the view with made-up data, so that one can look at it without playing up to it.</summary>
    public virtual void ShowSample() { }
}

/// <summary>A view that a ScrollList shows for one item and uses again for another.</summary>
public abstract class Cell : View
{
    internal abstract Type ItemType { get; }
    internal abstract object? Item { get; set; }
    internal ScrollList? List;

    /// <summary>Tells the list's owner that the player chose this cell's item.</summary>
    protected void Pick() => List?.Pick?.Invoke(Item!);

    /// <summary>The height that the cell needs for an item: the template's own, unless the class says otherwise.</summary>
    internal abstract float HeightOf(object item);
}

public abstract class Cell<T> : Cell where T : class
{
    /// <summary>The item that the cell shows; null before the first one. Setting it calls <see cref="Show"/>.</summary>
    protected T Shown { get; set { field = value; Show(value); } } = null!;

    internal sealed override Type ItemType => typeof(T);
    internal sealed override object? Item { get => Shown; set => Shown = (T)value!; }
    internal sealed override float HeightOf(object item) => HeightOf((T)item);

    protected virtual float HeightOf(T item) => Size.Y;
    protected abstract void Show(T item);
}
