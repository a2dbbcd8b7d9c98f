using System.Globalization;

namespace Brinecast.Contract;

public class tb_MastercupTime : BaseTable<tb_MastercupTime>
{
    public string[] Time1;
    public int MastercupId1;
    public string[] Time2;
    public int MastercupId2;
    public string[] Time3;
    public int MastercupId3;
    public string[] Time4;
    public int MastercupId4;

    public IReadOnlyList<(int Cup, TimeSpan Begin, TimeSpan End)> Cups { get; private set; } = [];

    public override void PostProcess(string[] cells) =>
        Cups = [.. from place in new[] { (MastercupId1, Time1), (MastercupId2, Time2), (MastercupId3, Time3), (MastercupId4, Time4) }
            where place.Item2.Length == 2
            select (place.Item1, TimeOf(place.Item2[0]), TimeOf(place.Item2[1]))];

    static TimeSpan TimeOf(string text) => TimeSpan.ParseExact(text, @"hh\:mm", CultureInfo.InvariantCulture);
}
