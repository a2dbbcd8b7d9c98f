using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// A card that introduces a fish while the game runs slowly. It closes by itself, and then the play goes on.
public abstract class FishCard : View
{
    readonly Label fishName;
    readonly Widget bossMark;
    readonly List<Widget> rarityIcon = [], hpIcon = [], strIcon = [], dexIcon = [];

    protected LW_InGame_Ui inGame { get; private set; }

    // Slow motion doesn't slow it; while the game is paused, it waits.
    public float Seconds { get; set; } = 1.5f;

    public void Init(LW_InGame_Ui page) => (inGame, Active) = (page, false);

    public void SetActive(bool isActive)
    {
        Active = isActive;
        if (!isActive) return;
        Fill();
        StopRoutines();
        StartRoutine(Close());
    }

    System.Collections.IEnumerator Close()
    {
        yield return Wait.UnslowedSeconds(Seconds);
        InvokeHide();
    }

    protected abstract void Fill();
    protected abstract void InvokeHide();

    protected void Show(tb_Fish fish, bool isKnown)
    {
        fishName.Text = isKnown ? fish.GetName() : "???";
        bossMark.Active = fish.IsBoss();
        Light(rarityIcon, isKnown ? fish.Rarity : 0);
        Light(hpIcon, fish.Viewhp);
        Light(strIcon, fish.Viewstr);
        Light(dexIcon, fish.Viewdex);
    }

    static void Light(List<Widget> icons, int count)
    {
        for (int i = 0; i < icons.Count; i++) icons[i].Active = i < count;
    }

    public override void ShowSample() => Show(new tb_Fish { Rarity = 4, Viewhp = 3, Viewstr = 5, Viewdex = 2 }, isKnown: false);
}
