using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Small pictures of what the partner does for the player: the cheer in use and the passive skills.</summary>
public sealed class AllBuffListViewController : View
{
    /// <summary>To be sent when the selected partner's cheer or passive skills have changed.</summary>
    public readonly record struct ChangePartnerBuff;

    const float BadgeSize = 44, IconSize = 32;           // units

    readonly Widget _content;

    protected override void OnEnable()
    {
        GameMessenger.Instance.Register<ChangePartnerBuff>(this, _ => Refresh());
        Refresh();
    }

    protected override void OnDisable() => GameMessenger.Instance.Unregister(this);

    public void Refresh()
    {
        foreach (var old in _content.Object.Children.ToArray()) old.DestroyNow();
        foreach (string source in GameIoc.PartnerViewModel.GetBuffSpriteIdList())
        {
            var badge = _content.Add<Panel>();
            badge.Frame = "round-glass";
            badge.Size = new(BadgeSize);
            var icon = badge.Add<Picture>();
            icon.Source = source;
            icon.Size = new(IconSize);
        }
    }

    public override void ShowSample()
    {
        PartnerSample.Fill();
        Refresh();
    }
}
