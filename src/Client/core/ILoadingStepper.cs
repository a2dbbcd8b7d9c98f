namespace Brinecast.Client;

/// <summary>Shows the player how far the loading has come.</summary>
public interface ILoadingStepper
{
    void StartLoading();
    void SetLoadingStep(float progress); // 0 to 1
    void FinishLoading();
}
