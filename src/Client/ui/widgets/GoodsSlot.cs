using Brinecast.Engine;

namespace Brinecast.Client;

// Anything that can be given or won: its picture on the colour of its rarity, and how many. A touch tells more.
public sealed class GoodsSlot : View
{
    readonly Panel _ground;
    readonly Picture _icon;
    readonly Label _count;
    int _index, _amount;

    public void Show(int index, int count)
    {
        (_index, _amount) = (index, count);
        _icon.Source = ResourceHelper.GetRewardItemTuple(index).Sprite;
        _ground.Frame = $"rarity-{Math.Clamp(RarityOf(index) + 1, 1, 5)}";
        _count.Text = CV_Util.GetThousandCommaText(count);
    }

    static int RarityOf(int index) => TableData.Instance.GetItem(index)?.Rarity ?? (int?)TableData.Instance.GetPartnerItem(index)?.Rarity ?? 0;

    void OnTouch()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        FlowNavigationHelper.PushPopup(ePopupUi.Popup_CommonItemInfo, new() { ["index"] = _index, ["count"] = _amount });
    }

    public override void ShowSample() => Show(5103, 12);
}
