using Brinecast.Contract;

namespace Brinecast.Client;

public abstract class PopupViewController : IBaseUi
{
    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
    }

    public override void Hide()
    {
        base.Hide();
    }
}
