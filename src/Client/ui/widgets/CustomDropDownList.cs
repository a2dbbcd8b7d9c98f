using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// A button that opens and closes the list below it. A choice closes the list, too. If the template gives no height, it grows with the open list.
/// </summary>
public sealed class CustomDropDownList : Column
{
    ScrollList _list = null!;

    public bool IsOpen => _list.Active;

    protected override void OnBuilt()
    {
        if (Object.Children is not [{ Widget: Button button }, { Widget: ScrollList list }])
            throw new FormatException("a drop-down list holds a Button and a ScrollList");
        _list = list;
        button.Click += () => list.Active = !list.Active;
        var pick = list.Pick;
        list.Pick = item =>
        {
            CloseList();
            pick?.Invoke(item);
        };
        CloseList();
    }

    public void OpenList() => _list.Active = true;
    public void CloseList() => _list.Active = false;
}
