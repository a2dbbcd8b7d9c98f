using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>A row of stars. SetCheck lights the first ones.</summary>
public sealed class RatingViewController : View
{
    readonly List<Picture> _checkImages = [];

    public void SetCheck(int max)
    {
        for (int i = 0; i < _checkImages.Count; i++) _checkImages[i].Enabled = i < max;
    }

    public override void ShowSample() => SetCheck(3);
}
