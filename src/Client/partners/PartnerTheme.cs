namespace Brinecast.Client;

// The tune of the selected partner.
static class PartnerTheme
{
    const string Prefix = "BGM_Theme_";

    public static void Play() => CV_Sound.Instance.PlayBgm($"{Prefix}{GameIoc.PartnerViewModel.GetSelectedPartner().PartnerIndex}");

    // For pages that may cover a play, which has no music while nothing bites. The play stops it when the last of them has closed.
    public static void PlayAtSea()
    {
        if (InGame_SceneMain.IsOpen) Play();
    }

    // Nothing else: while the harbour still fades, a play has begun its own music.
    public static void Stop()
    {
        if ($"{CV_Sound.Instance.nowBgm}".StartsWith(Prefix)) CV_Sound.Instance.JustStopNowBgm();
    }
}
