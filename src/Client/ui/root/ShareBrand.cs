using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// The game's name and the address where one gets it. It stands only on the pictures that players share: at the top, on the right (0) or on the left
/// (1).
/// </summary>
public sealed class ShareBrand : View
{
    readonly List<Panel> imageBI = [];
    readonly List<Label> _links = [];

    public void Show(int biPosType)
    {
        for (int i = 0; i < imageBI.Count; i++)
        {
            imageBI[i].Active = i == biPosType;
            _links[i].Text = CV_App.Instance.Build.MarketUrl;
        }
        Active = true;
    }

    public override void ShowSample() => Show(1);
}
