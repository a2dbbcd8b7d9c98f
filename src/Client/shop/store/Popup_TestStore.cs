using Brinecast.Engine;

namespace Brinecast.Client;

// The counter of the test store. However it closes, it has answered.
public sealed class Popup_TestStore : PopupViewController
{
    readonly Label _product, _price;
    WaitForTask<eStoreAnswer> _answer;

    internal WaitForTask<eStoreAnswer> Open(ProductDesc product)
    {
        (_product.Text, _price.Text) = (product.LocalizedTitle, product.LocalizedPrice);
        return _answer = new();
    }

    void OnAnswer(eStoreAnswer answer)
    {
        if (!IsVisible) return;                                      // it is closing already
        _answer.Finish(answer);
        FlowNavigationHelper.Pop(this);
    }

    public override void Hide()
    {
        if (_answer.KeepWaiting) _answer.Finish(eStoreAnswer.Cancelled);
        base.Hide();
    }

    public override void ShowSample() => Open(new("", TableData.Instance.GetProductList(20042)!.GetName(), "€4.99"));
}
