using Brinecast.Engine;

namespace Brinecast.Client;

// The pictures of what the partner does for the player: the cheer in use and the passive skills.
public sealed class AllBuffListViewController : View
{
    // The selected partner's buffs are others now.
    public readonly record struct ChangePartnerBuff;

    const float IconSize = 44;                           // units

    readonly Widget _content;

    public void Setup()
    {
        Release();
        GameMessenger.Instance.Register<ChangePartnerBuff>(this, _ => Refresh());
        Refresh();
    }

    public void Release()
    {
        GameMessenger.Instance.Unregister(this);
        Clear();
    }

    public void Refresh()
    {
        Clear();
        foreach (string source in GameIoc.PartnerViewModel.GetBuffSpriteIdList())
        {
            var icon = _content.Add<Picture>();
            (icon.Source, icon.Size) = (source, new(IconSize));
        }
    }

    void Clear()
    {
        foreach (var old in _content.Object.Children.ToArray()) old.DestroyNow();
    }

    public override void ShowSample()
    {
        PartnerSample.Fill();
        Refresh();
    }
}
