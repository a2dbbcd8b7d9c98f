/*
 * Fills a card from a fish's table row; a subclass picks the fish in Fill, which runs each time
 * the card opens.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Introduces a fish while the game runs slowly.</summary>
public abstract class FishCard : NoticeCard
{
    readonly Label fishName;
    readonly Widget bossMark;
    readonly List<Widget> rarityIcon = [], hpIcon = [], strIcon = [], dexIcon = [];

    /// <summary>
    /// An unknown fish hides its name and rarity, but still shows the boss mark and its strengths.
    /// </summary>
    protected void Show(tb_Fish fish, bool isKnown)
    {
        fishName.Text = isKnown ? fish.GetName() : "???";
        bossMark.Active = fish.IsBoss();
        Light(rarityIcon, isKnown ? fish.Rarity : 0);
        Light(hpIcon, fish.Viewhp);
        Light(strIcon, fish.Viewstr);
        Light(dexIcon, fish.Viewdex);
    }

    /// <summary>
    /// With five icons, a count of 3 lights indices 0 to 2; 0 lights none.
    /// </summary>
    static void Light(List<Widget> icons, int count)
    {
        for (int i = 0; i < icons.Count; i++) icons[i].Active = i < count;
    }

    public override void ShowSample() => Show(new tb_Fish { Rarity = 4, Viewhp = 3, Viewstr = 5, Viewdex = 2 }, isKnown: false);
}
