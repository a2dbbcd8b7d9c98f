using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>A stamp on the picture of a special catch.</summary>
public sealed class InGame_Result_Mark : View
{
    readonly Picture icon;
    readonly Label info;

    public void Init(string text, string picture)
    {
        info.Text = text;
        icon.Source = picture;
    }

    /// <summary>Paints the marks' pictures before they are shown.</summary>
    public void Expect()
    {
        foreach (string picture in new[] { "star", "trophy", "crown", "fin" }) Stage.Current.Expect(picture, icon);
    }

    public override void ShowSample() => Init("new r.", "trophy");
}
