using System.Numerics;
using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>
/// Shows items through as few cells as are visible. Cells flow across the list and wrap, so that one rule serves lists (cells as wide
/// as the list), grids (narrow cells) and both mixed, with any heights. The cell class is chosen by the item's type. A horizontal list
/// has one row.
/// </summary>
public class ScrollList : Scroller
{
    /// <summary>Functions that make cells, one for each type of item. In a template this attribute lists the names of the cells' views.</summary>
    public Func<SceneObject, Cell>[] Cells { get; set; } = [];
    public Vector2 Gap { get; set; }
    /// <summary>The cells stand in the middle of the list and not at its left.</summary>
    public bool Centred { get; set; }
    /// <summary>Cells that are narrower than the list widen until a row of them fills it.</summary>
    public bool Stretched { get; set; }
    /// <summary>An item that fills the places that the others leave free, as far as whole rows of it can be seen. Null for none.</summary>
    public object? Filler { get; set; }
    /// <summary>Gets the item of a cell that calls Pick.</summary>
    public Action<object>? Pick { get; set; }

    readonly record struct Place(object Item, Rectangle Slot);

    // By type of item. The model is a cell that is never shown: it tells how large such cells are.
    readonly Dictionary<Type, (Cell Model, Func<SceneObject, Cell> Make)> _kinds = [];
    readonly Dictionary<Type, Stack<Cell>> _spare = [];              // cells that show nothing at the moment, by type of item
    readonly Dictionary<int, Cell> _shown = [];                      // by index of the place
    readonly List<Place> _places = [];
    IReadOnlyList<object> _items = [];
    Vector2 _flowedFor;                                              // the list's size when the places were found; 0 to find them anew
    int _wanted = -1;                                                // the item to which the next layout scrolls, or -1

    public IReadOnlyList<object> Items => _items;

    public void Show(IReadOnlyList<object> items)
    {
        Scroll = 0;
        _wanted = -1;
        Update(items);
    }

    /// <summary>Shows other items, or the same ones after they changed, without scrolling.</summary>
    public void Update(IReadOnlyList<object>? items = null)
    {
        // From the last to the first, so that each place gets its cell again: a button that is clicked several times in a row stays the same one.
        for (int i = _places.Count - 1; i >= 0; i--) Release(i);
        _items = items ?? _items;
        _flowedFor = default;
    }

    /// <summary>The cells that are on the screen now, from the first item on.</summary>
    public IEnumerable<Cell> ShownCells => _shown.OrderBy(s => s.Key).Select(s => s.Value);

    /// <summary>Scrolls so that the item can be seen. This waits for the next layout, which finds out where the item is.</summary>
    public void ScrollTo(int index) => _wanted = index;

    void ScrollToWanted()
    {
        if (_wanted >= 0 && _wanted < _places.Count)
        {
            var slot = _places[_wanted].Slot;
            var (start, length) = Horizontal ? (slot.X, slot.Width) : (slot.Y, slot.Height);
            Scroll = Math.Clamp(start + length / 2 - Along(Extent) / 2, 0, End);
        }
        _wanted = -1;
    }

    /// <summary>Finds the place of each item, row after row.</summary>
    void Flow()
    {
        _flowedFor = Extent;
        _places.Clear();
        if (_kinds.Count == 0)
            foreach (var make in Cells)
            {
                var cell = make(Object);
                cell.Active = false;
                _kinds[cell.ItemType] = (cell, make);
            }

        float right = Horizontal ? float.MaxValue : Extent.X - Padding.Right;
        float rowWidth = right - Padding.Left;
        var rows = new Rows(Padding.Left, Padding.Top, right, Gap);
        foreach (object item in _items)
        {
            if (_kinds.TryGetValue(item.GetType(), out var kind))
                _places.Add(new Place(item, rows.Add(SizeOf(item, kind.Model, rowWidth))));
            else
                Log.Error($"{Object.Path} has no cell for a {item.GetType().Name}");
        }
        if (Filler != null && !Horizontal && _kinds.TryGetValue(Filler.GetType(), out var filler))
        {
            var size = SizeOf(Filler, filler.Model, rowWidth);
            while (rows.HasRoom(size, Extent.Y)) _places.Add(new Place(Filler, rows.Add(size)));
        }
        Length = Horizontal ? rows.X - Gap.X + Padding.Right : rows.Y + rows.Height + Padding.Bottom;

        if (!Centred || _places.Count == 0) return;
        // Where the longest row of narrow cells ends.
        float end = _places.Max(p => p.Slot.Width < rowWidth ? p.Slot.X + p.Slot.Width : 0);
        float free = Horizontal ? MathF.Max(0, Extent.X - Length) : right - end;
        for (int i = 0; i < _places.Count; i++)
        {
            var slot = _places[i].Slot;
            if (slot.Width < rowWidth) _places[i] = _places[i] with { Slot = slot with { X = slot.X + free / 2 } };
        }
    }

    Vector2 SizeOf(object item, Cell model, float rowWidth)
    {
        float width = model.Size.X;
        if (Horizontal) return new(width, model.Anchor.FillsY ? Extent.Y - Padding.Height : model.HeightOf(item));
        if (model.Anchor.FillsX) width = rowWidth;
        else if (Stretched)
        {
            float columns = MathF.Max(1, MathF.Floor((rowWidth + Gap.X) / (width + Gap.X)));
            width = (rowWidth + Gap.X) / columns - Gap.X;
        }
        return new(width, model.HeightOf(item));
    }

    /// <summary>Gives each cell the next free slot: in the present row or, when that is full, in a new one.</summary>
    struct Rows(float left, float top, float right, Vector2 gap)
    {
        readonly float _left = left;
        public float X = left, Y = top;                              // where the next cell goes
        public float Height;                                         // of the present row

        public Rectangle Add(Vector2 size)
        {
            if (X > _left && X + size.X > right + 0.5f)
            {
                X = _left;
                Y += Height + gap.Y;
                Height = 0;
            }
            var slot = new Rectangle(X, Y, size.X, size.Y);
            X += size.X + gap.X;
            Height = MathF.Max(Height, size.Y);
            return slot;
        }

        /// <summary>Whether a cell fits into the present row, or into another one above the bottom.</summary>
        public readonly bool HasRoom(Vector2 size, float bottom) =>
            X + size.X <= right + 0.5f || Y + Height + gap.Y + size.Y <= bottom;
    }

    protected override void Arrange()
    {
        if (_flowedFor != Extent) Flow();
        ScrollToWanted();
        float view = Along(Extent);
        for (int i = 0; i < _places.Count; i++)
        {
            var slot = _places[i].Slot;
            var (start, length) = Horizontal ? (slot.X, slot.Width) : (slot.Y, slot.Height);
            if (start >= Scroll + view || start + length <= Scroll)
            {
                Release(i);
                continue;
            }
            if (!_shown.TryGetValue(i, out var cell)) cell = _shown[i] = Take(_places[i].Item);
            LayoutAt(cell, slot);
        }
    }

    Cell Take(object item)
    {
        var type = item.GetType();
        if (!_spare.TryGetValue(type, out var spare)) spare = _spare[type] = [];
        if (!spare.TryPop(out var cell))
        {
            cell = _kinds[type].Make(Object);
            cell.List = this;
            // The cell fills its slot, which already has the cell's size.
            cell.Anchor = Anchor.Fill;
            cell.Size = default;
        }
        cell.Active = true;
        Object.World.Try((cell, item), static c => c.cell.ToString(), static c => c.cell.Item = c.item);
        return cell;
    }

    void Release(int index)
    {
        if (!_shown.Remove(index, out var cell)) return;
        cell.Active = false;
        _spare[cell.ItemType].Push(cell);
    }
}
