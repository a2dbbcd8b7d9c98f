/*
 * Offers rows of whatever type the caller works with and hands the confirmed one to its callback.
 * Open fills the list and fades the view in, OnPick moves the mark, and OnSelect passes on the
 * marked row and fades the view out. The mark is kept in the Choice objects, from which the cells
 * read it.
 */
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>A list that lies over the developers' popup. A touch marks a row, and a button below confirms it.</summary>
public sealed class CheatPickList : View
{
    const float FadeTime = 0.2f;

    readonly Widget _window;
    readonly ScrollList _list;

    CheatIdListUnit.Choice? _marked;
    Action<object>? _didSelect;

    public void Open<T>(IEnumerable<CheatIdListUnit.Choice> choices, Action<T> didSelect)
    {
        _marked = null;
        // The choices hold their rows as plain objects; this cast fails if one isn't a T.
        _didSelect = row => didSelect((T)row);
        Active = true;
        _list.Show([.. choices]);
        Fade(0, 1);
    }

    void OnPick(object choice)
    {
        // Unmarking comes first, so a second touch on the same row leaves it marked.
        _marked?.IsMarked = false;
        _marked = (CheatIdListUnit.Choice)choice;
        _marked.IsMarked = true;
        _list.Update();
    }

    void OnSelect()
    {
        if (_marked == null) return;
        _didSelect?.Invoke(_marked.Row);
        OnClose();
    }

    void OnClose() => Fade(1, 0);

    void Fade(float from, float to)
    {
        Alpha = from;
        // Touches wait until the fade ends, so a choice isn't confirmed twice while the list goes
        // away.
        _window.Touchable = false;
        Tween.Fade(this, to, FadeTime).Unscaled().OnDone(() => Active = _window.Touchable = to > 0);
    }

    public override void ShowSample() => _list.Show(
    [
        new CheatIdListUnit.Choice("Porridge Sprat", 50001, "fishing", 0) { IsMarked = true },
        new CheatIdListUnit.Choice("Coins", 6101, "Item_6101", 0),
    ]);
}

public sealed class CheatIdListUnit : Cell<CheatIdListUnit.Choice>
{
    public sealed record Choice(string Name, int Index, string Picture, object Row)
    {
        public bool IsMarked { get; set; }
    }

    readonly Toggle _selectToggle;
    readonly Picture _picture;
    readonly Label _nameLabel, _idLabel;

    protected override void Show(Choice choice)
    {
        (_nameLabel.Text, _idLabel.Text) = (choice.Name, choice.Index.ToString());
        _picture.Source = choice.Picture;
        _selectToggle.On = choice.IsMarked;
    }

    public override void ShowSample() => Shown = new("Porridge Sprat", 50001, "fishing", 0);
}
