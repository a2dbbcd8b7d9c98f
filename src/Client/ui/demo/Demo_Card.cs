/*
 * A popup that can open further copies of itself, each showing its depth in the stack and a
 * turning fish chosen by that depth.
 */
using Brinecast.Engine;

namespace Brinecast.Client;

sealed class Demo_Card : PopupViewController
{
    static readonly string[] Fishes = ["ToastfinBarracuda", "WednesdayShark", "OldThursday"];

    readonly Viewport _model;
    readonly Label _depth;
    SceneObject? _fish;

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        Fill(FlowNavigation.Instance.History.Count(e => e.uiEntity is Demo_Card));
    }

    /// <summary>
    /// The fish repeat after three: depth 1 takes WednesdayShark, depth 3 ToastfinBarracuda. The
    /// old model is destroyed first, and without a blueprint there is none.
    /// </summary>
    void Fill(int depth)
    {
        _depth.Text = $"{depth}";
        _fish?.Destroy();
        _fish = Blueprints.Find($"Prefabs/0_Pool/Fish/{Fishes[depth % Fishes.Length]}")?.Make();
        if (_fish != null) _model.Show(_fish, 0.4f);
    }

    protected override void OnUpdate()
    {
        // The angle comes from the clock, not from frame steps, so all open cards turn alike.
        if (_fish != null) _fish.LocalAngles = new(0, (float)(Time.RealNow * 60 % 360), 0);
    }

    void Close() => FlowNavigationHelper.Pop(this);
    void OnAnother() => FlowNavigationHelper.Push(nameof(Demo_Card), FlowNavigation.UiLayer.Popup);
    void OnConfirm() => CV_PopupManager.Open(ePopupType.ButtonType2, CV_Localization.GetText("Demo_Sure", eTextCategory.OnlyEn), "", Close);

    public override void ShowSample() => Fill(1);
}
