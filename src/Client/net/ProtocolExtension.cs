using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>The times in replies, as the game shows or compares them.</summary>
public static class ProtocolExtension
{
    public static string GetCompletedDate(this FishCollection set) => DayOf(set.complete_time);
    public static string GetRewardDate(this FishCollection set) => DayOf(set.reward_time);
    public static DateTime GetEndTime(this PartnerBitingInfo trip) => CV_Util.GetDateTimeCheck(trip.end_time);

    static string DayOf(string time) => CV_Util.GetShortDate(CV_Util.ToLocal(CV_Util.GetDateTimeCheck(time)));
}
