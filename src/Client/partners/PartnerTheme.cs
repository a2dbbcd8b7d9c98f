namespace Brinecast.Client;

// The tune of the selected partner.
static class PartnerTheme
{
    public static void Play() => CV_Sound.Instance.PlayBgm($"BGM_Theme_{GameIoc.PartnerViewModel.GetSelectedPartner().PartnerIndex}");

    // A play has no music while nothing bites. A page that covers it plays this meanwhile.
    public static void PlayAtSea(bool isOn)
    {
        if (!InGame_SceneMain.IsOpen) return;
        CV_Sound.Instance.JustStopNowBgm();
        if (isOn) Play();
    }
}
