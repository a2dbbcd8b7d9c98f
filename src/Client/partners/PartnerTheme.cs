namespace Brinecast.Client;

// The music of the selected partner.
static class PartnerTheme
{
    const string Prefix = "BGM_Theme_";

    public static void Play() => CV_Sound.Instance.PlayBgm($"{Prefix}{GameIoc.PartnerViewModel.GetSelectedPartner().PartnerIndex}");

    // For pages that can also be opened during a play: there they play the partner's music, as a play has none while nothing bites. The play
    // stops it again when the last such page has closed.
    public static void PlayAtSea()
    {
        if (InGame_SceneMain.IsOpen) Play();
    }

    // Stops the partner's music, but no other: a play may have begun its own while the harbour was fading out.
    public static void Stop()
    {
        if ($"{CV_Sound.Instance.nowBgm}".StartsWith(Prefix)) CV_Sound.Instance.JustStopNowBgm();
    }
}
