using Brinecast.Engine;

namespace Brinecast.Client;

// A stamp on the picture of a special catch.
public sealed class InGame_Result_Mark : View
{
    readonly Label info;

    public void Init(string text) => info.Text = text;

    public override void ShowSample() => Init("new r.");
}
