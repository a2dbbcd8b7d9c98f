/*
 * Draws one trip and keeps it current. Show sets what stays fixed, then calls
 * CountdownRemainingTime, which OnUpdate repeats. The state follows from the clock, so the cell
 * turns from countdown to result without a refresh of the list.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>A fishing trip that has begun: the time that is left, or the partner who is back with a fish.</summary>
public sealed class PartnerFishingFightingListItem : Cell<PartnerFishingFightingDesc>
{
    readonly Picture Thumbnail;
    readonly Label PartnerName, Time, CoralAmount;
    readonly Widget _fighting, _result, Ticket, Coral;

    protected override void Show(PartnerFishingFightingDesc trip)
    {
        Thumbnail.Source = ResourceHelper.GetPartnerTexture(CV_Enum.ePartnerTexture.PartnerSmall, trip.BitingInfo.partner_idx);
        // The same test as in RequestFishingImmediateComplete, so the price shown is the one that
        // is used: a ticket if there is one, otherwise coral.
        Ticket.Active = Possessions.Count(CV_Define.PARTNER_FISHING_INSTANT_COMPLETION_ITEM_INDEX) > 0;
        Coral.Active = !Ticket.Active;
        CoralAmount.Text = $"{trip.BitingInfo.cost_data}";
        CountdownRemainingTime();
    }

    protected override void OnUpdate()
    {
        // There is nothing to count down until the cell has a trip.
        if (Shown != null) CountdownRemainingTime();
    }

    void CountdownRemainingTime()
    {
        _fighting.Active = Shown.State == PartnerFishingFightingState.Fighting;
        _result.Active = !_fighting.Active;
        string name = PartnerViewModel.GetPartnerName(Shown.BitingInfo.partner_idx);
        PartnerName.Text = _fighting.Active ? CV_Localization.Format("PartnerFishing_Rod", eTextCategory.PartnerFishing, name) : name;
        if (_fighting.Active) Time.Text = $@"{Shown.RemainTime:hh\:mm\:ss}";
    }

    /// <summary>
    /// With 0 seconds the end time has already come, which gives a trip in the Result state.
    /// </summary>
    internal static PartnerFishingFightingDesc Sample(int seconds) => new(new PartnerBitingInfo
    {
        partner_idx = 70001, cost_data = 3, end_time = $"{CV_Util.GetNowDateTime().AddSeconds(seconds):s}",
    });

    public override void ShowSample() => Shown = Sample(600);
}
