namespace Brinecast.Client;

/// <summary>A message that tells the partner's room which parts to show, and whether the partner can be touched.</summary>
public readonly record struct ActivePartnerMainInteraction(
    bool isPartnerClick, bool isPartnerOtion, bool isPartnerbowl, bool isMainmenu, bool isInfo, bool isPullView)
{
    public static readonly ActivePartnerMainInteraction
        Room = new(true, false, true, true, true, true),
        Ring = default(ActivePartnerMainInteraction) with { isPartnerOtion = true },
        Info = default(ActivePartnerMainInteraction) with { isInfo = true },
        Nothing = default;

    public void Send() => GameMessenger.Instance.Send(this);
}
