using Brinecast.Engine;

namespace Brinecast.Client;

// A title and a line of text that come, stay a while and fade. The play doesn't wait for them.
public abstract class NoticeBanner : View
{
    const float FadeTime = 0.25f;

    readonly Label txtTitle, txtInfo;

    public float Seconds { get; set; } = 2;

    public void SetActive(bool isActive, string _title, string _info)
    {
        CancelInvoke();
        Tween.Kill(this);
        if (!isActive)
        {
            Tween.Fade(this, 0, FadeTime).OnDone(() => Active = false);
            return;
        }
        (txtTitle.Text, txtInfo.Text) = (_title, _info);
        (Active, Alpha) = (true, 1);
        Invoke(InvokeHide, Seconds);
    }

    void InvokeHide() => SetActive(false, "", "");

    public override void ShowSample() => (txtTitle.Text, txtInfo.Text) = ("Predator Radar", "The radar calls predators near. One may take the fish off your hook, and then it's yours to catch.");
}
