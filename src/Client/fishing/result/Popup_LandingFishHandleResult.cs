/*
 * Shows the outcome of a landed fish, with a price that counts up and, for a gift, two bars that
 * fill. Open sets the texts and hands partner and bowl to ShowPartner and ShowFishbowl, which both
 * animate through Fill with a callback that redraws level, reward count and bar for each value in
 * between. Partner and bowl are read from PartnerViewModel in their state after the gift, so the
 * gift must be applied there before Open is called.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// Tells what became of the fish, and is the way to the next cast. After a gift it shows what that did to the partner and the fish bowl.
/// </summary>
public sealed class Popup_LandingFishHandleResult : ViewController
{
    const float Pause = 0.5f, FillTime = 0.6f, AutoCloseTime = 1;    // seconds

    readonly Label textInfo, price;
    readonly Label textPartnerLevel, textPartnerExp, textAddPartnerExp;
    readonly Label textFishbowlRewardCount, textFishbowlExp, textAddPartnerFishbowlExp;
    readonly Widget priceInfo, partnerInfoObj, fishbowlInfo;
    readonly Picture icon;
    readonly Bar partnerExpBar, fishbowlExpBar;

    public void Open(LandingFishHandleResult result, Action? didOk)
    {
        Next = didOk;
        textInfo.Text = result.Info;
        icon.Source = IconOf(result.Type);
        // A sale shows its price even when that is zero, other outcomes only when they brought
        // coins.
        priceInfo.Active = result.Type == eLandingFishHandleType.Sell || result.Price > 0;
        partnerInfoObj.Active = result.Type == eLandingFishHandleType.Gift;
        Tween.Value(this, 0, result.Price, FillTime, coins => price.Text = CV_Util.GetThousandCommaText((long)coins));
        if (result.Type == eLandingFishHandleType.Gift)
        {
            ShowPartner(GameIoc.PartnerViewModel.GetSelectedPartner(), result);
            ShowFishbowl(GameIoc.PartnerViewModel.GetFishBowlByPartnerIndex(), result);
        }
        this.PressUnattended(BtnOk, AutoCloseTime);
    }

    // ---- what a gift does ----

    void ShowPartner(PartnerDesc partner, LandingFishHandleResult result)
    {
        int maxLevel = tb_PartnerStatus.Manager.GetMaxLevel(partner.PartnerIndex);
        // Exp already includes the gift, so subtracting the gift gives the starting point. A
        // partner who was at the top level before gets no rising gain text.
        Fill(partner.Exp - result.PartnerExp, partner.Exp, result.OldPartnerLevel >= maxLevel ? null : textAddPartnerExp, exp =>
        {
            // The level that the rising experience has reached so far.
            int level = result.OldPartnerLevel;
            while (level < partner.Level && tb_PartnerStatus.Manager.GetItem(partner.PartnerIndex, level + 1)?.TotalExp <= exp) level++;
            var row = tb_PartnerStatus.Manager.GetItem(partner.PartnerIndex, level);
            textPartnerLevel.Text = CV_Localization.GetLevel(level);
            // TotalExp is the experience at which the level starts and Exp the span up to the
            // next. With a start of 300 and a span of 200, 350 fills a quarter of the bar.
            if (level < maxLevel && row is { Exp: > 0 }) Show(partnerExpBar, textPartnerExp, (exp - row.TotalExp) / row.Exp);
            else
            {
                partnerExpBar.Value = 1;
                textPartnerExp.Text = CV_Localization.GetText("OnlyEn_MAX", eTextCategory.OnlyEn);
            }
        });
    }

    void ShowFishbowl(PartnerFishBowlDesc? bowl, LandingFishHandleResult result)
    {
        fishbowlInfo.Active = bowl is { MaxPoint: > 0 };
        // A missing bowl, or one with no maximum, stops here, which also keeps the divisions below
        // from dividing by zero.
        if (bowl is not { MaxPoint: > 0 and var maxPoint }) return;
        Fill(result.OldBowlPoint, bowl.Point, textAddPartnerFishbowlExp, point =>
        {
            // Adds the full bowls passed since the old points. With a maximum of 100, going from
            // 80 to 230 adds 2 / 1 / 0 rewards at 230, 130 and 80, and the bar ends at 30 percent.
            textFishbowlRewardCount.Text = $"x{result.OldBowlRewards + (int)point / maxPoint - result.OldBowlPoint / maxPoint}";
            Show(fishbowlExpBar, textFishbowlExp, point % maxPoint / maxPoint);
        });
    }

    // Moves from the old value to the new one while the gain rises beside it.
    void Fill(int from, int to, Label? gain, Action<float> show)
    {
        // The tween waits for the pause, so the old value is drawn at once.
        show(from);
        Tween.Value(this, from, to, FillTime, show, Ease.Linear).After(Pause);
        if (gain == null) return;
        gain.Text = "";
        // Back to the start, because the last run left the label 20 units higher.
        gain.At = default;
        Tween.Value(this, 0, 20, FillTime, y => gain.At = new(0, y))
            .After(Pause)
            .OnStart(() => gain.Text = to > from ? $"+{to - from}" : "")
            .OnDone(() => gain.Text = "");
    }

    static void Show(Bar bar, Label text, float share)
    {
        // Keeps the share within the bar, and the percentage is taken from the clamped value so
        // that both agree.
        bar.Value = Math.Clamp(share, 0, 1);
        text.Text = Numbers.Percent(bar.Value * 100, "F1");
    }

    // ---- close ----

    public void BtnOk()
    {
        CV_Sound.Instance.PlayUiButtonSound();
        GoOn();
    }

    static string IconOf(eLandingFishHandleType type) => type switch
    {
        eLandingFishHandleType.Sell => "coin",
        eLandingFishHandleType.Contain => "tank",
        _ => "gift",
    };

    /// <summary>Paints the popup's pictures before they are shown.</summary>
    public void Expect()
    {
        Stage.Current.Expect(this);
        foreach (var type in Enum.GetValues<eLandingFishHandleType>()) Stage.Current.Expect(IconOf(type), icon);
    }

    /// <summary>
    /// The back key takes the same way as the button, so the next step still follows.
    /// </summary>
    public override void OnBackKey() => BtnOk();

    public override void ShowSample() => Open(
        new(eLandingFishHandleType.Sell, CV_Localization.GetText("InGame_PopupSellInfo", eTextCategory.InGame)) { Price = 1280 }, null);
}
