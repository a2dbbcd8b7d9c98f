using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// The card of the fish that was struck. Who it is shows only when it has got away before. When the card goes, the fight begins.
public sealed class LW_InGameNotice_Strike : FishCard
{
    readonly Widget crown;

    protected override void Fill()
    {
        var fish = CV_DataManager.Instance.fishData.tbFish;
        Show(fish, isKnown: inGame.retryCount >= 1);
        crown.Active = fish.IsBoss();
        title.Text = CV_Localization.GetText(fish.IsBoss() ? "OnlyEn_BOSS" : "OnlyEn_STRIKE", eTextCategory.OnlyEn);
        Seconds = fish.IsBoss() ? 2.5f : 1.5f;
    }

    protected override void InvokeHide()
    {
        inGame.SetFightingStatus();
        Active = false;
    }
}
