/*
 * Closes itself before it takes the player elsewhere. Show keeps the play's page for derived
 * popups, and button handlers pass Leave the step that opens their destination.
 */
namespace Brinecast.Client;

/// <summary>A popup over a play, from which the player may go elsewhere.</summary>
public abstract class InGame_PopupLeave : PopupViewController
{
    protected LW_InGame_Ui inGameUi { get; private set; } = null!;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        inGameUi = parameters.GetValue<LW_InGame_Ui>("ingame_ui")!;
    }

    /// <summary>
    /// Pops first, so that the destination opened by go doesn't land on top of this popup.
    /// </summary>
    protected void Leave(Action go)
    {
        FlowNavigationHelper.Pop(this);
        go();
        CV_Sound.Instance.PlayUiButtonSound();
    }

    void OnBtnInventory() => Leave(() => Inventory_Ui.Open());

    void OnBtnPartner() => Leave(() => FlowNavigationHelper.PushCustomPage(ePageUi.Partner_Ui));
}
