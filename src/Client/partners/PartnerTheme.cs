using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Client;

/// <summary>The music of the selected partner.</summary>
static class PartnerTheme
{
    const string Prefix = "BGM_Theme_";

    /// <summary>A new partner who has no music yet gets that of Wren, or the harbour would be silent.</summary>
    public static void Play() => CV_Sound.Instance.PlayBgm(
        Enum.TryParse<eSound>($"{Prefix}{GameIoc.PartnerViewModel.GetSelectedPartner().PartnerIndex}", out var own) ? own : eSound.BGM_Theme_70001);

    /// <summary>
    /// For pages that can also be opened during a play: there they play the partner's music, as a play has none while nothing bites. The play
    /// stops it again when the last such page has closed.
    /// </summary>
    public static void PlayAtSea()
    {
        if (InGame_SceneMain.IsOpen) Play();
    }

    /// <summary>Stops the partner's music, but no other: a play may have begun its own while the harbour was fading out.</summary>
    public static void Stop()
    {
        if ($"{CV_Sound.Instance.nowBgm}".StartsWith(Prefix)) CV_Sound.Instance.JustStopNowBgm();
    }
}
