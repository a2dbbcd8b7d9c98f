using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The signs by which the shop is sorted: one for each kind of goods, and below it one for each of its shelves.</summary>
public sealed record ShopSign(int Index, string Text, string Picture) { public bool IsSelected; }
public sealed record ShopShelf(int Index, string Text) { public bool IsSelected; }

/// <summary>The shelves of currencies, as the table numbers them.</summary>
public enum CurrencyShelf { Coral = 2, Coin, Pearl, Hook }

public sealed class ShopCategoryToggleVc : Cell<ShopSign>
{
    readonly Button _button;
    readonly Picture _picture;
    readonly Label _text;

    protected override void Show(ShopSign sign)
    {
        _button.Frame = sign.IsSelected ? "sign-on" : "sign";
        _picture.Source = sign.Picture;
        _text.Text = sign.Text;
    }

    void OnToggle() => Pick();

    public override void ShowSample() => Shown = new(5, "Tackle", "fishing/rim") { IsSelected = true };
}

public sealed class TabCategoryToggleVc : Cell<ShopShelf>
{
    readonly Button _button;
    readonly Label _text;

    protected override void Show(ShopShelf shelf)
    {
        _button.Frame = shelf.IsSelected ? "tab-on" : "tab";
        _text.Text = shelf.Text;
    }

    void OnToggle() => Pick();

    public override void ShowSample() => Shown = new(51, "Tier 1") { IsSelected = true };
}
