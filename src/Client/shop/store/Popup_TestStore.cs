using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Asks the player whether a purchase in the test store is paid. Closing it in any other way means no.</summary>
public sealed class Popup_TestStore : PopupViewController
{
    readonly Label _product, _price;
    WaitForTask<bool> _answer = new(wait: false);

    internal WaitForTask<bool> Open(ProductDesc product)
    {
        (_product.Text, _price.Text) = (product.LocalizedTitle, product.LocalizedPrice);
        return _answer = new();
    }

    void OnAnswer(bool isPaid)
    {
        if (!IsVisible) return;                                      // it is closing already
        _answer.Finish(isPaid);
        FlowNavigationHelper.Pop(this);
    }

    public override void Hide()
    {
        if (_answer.KeepWaiting) _answer.Finish(false);
        base.Hide();
    }

    public override void ShowSample() => Open(new("", TableData.Instance.GetProductList(20042)!.GetName(), "€4.99"));
}
