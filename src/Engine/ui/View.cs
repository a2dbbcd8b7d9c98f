namespace Brinecast.Engine;

/// <summary>
/// The root of a template. The template fills its fields of widget types; those marked as nullable may stay empty, any other is an
/// error in the check of the content.
/// </summary>
public abstract class View : Widget
{
    /// <summary>Fills the view with made-up data, for looking at it alone.</summary>
    public virtual void ShowSample() { }
}

/// <summary>A view that a ScrollList shows for one item and uses again for another.</summary>
public abstract class Cell : View
{
    internal abstract Type ItemType { get; }
    internal abstract object? Item { get; set; }
    internal ScrollList? List;

    /// <summary>For a press inside the cell: tells the list's owner which item was meant.</summary>
    protected void Pick() => List?.Pick?.Invoke(Item!);

    /// <summary>The template's height, unless the item asks for another.</summary>
    internal abstract float HeightOf(object item);
}

public abstract class Cell<T> : Cell where T : class
{
    /// <summary>The item, which setting it shows. Null until then.</summary>
    protected T Shown { get; set { field = value; Show(value); } } = null!;

    internal sealed override Type ItemType => typeof(T);
    internal sealed override object? Item { get => Shown; set => Shown = (T)value!; }
    internal sealed override float HeightOf(object item) => HeightOf((T)item);

    protected virtual float HeightOf(T item) => Size.Y;
    protected abstract void Show(T item);
}
