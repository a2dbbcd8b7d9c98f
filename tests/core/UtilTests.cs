/*
 * Tests small helpers for sizes, names, numbers, times and file paths, mostly as tables of input
 * and expected result. Two tests first set shared state that the helper reads: the chosen unit of
 * length and the server's time.
 */
using Brinecast.Client;
using Brinecast.Contract;
using static Brinecast.Contract.CV_Enum;

namespace Brinecast.Tests;

public class UtilTests : GameTest
{
    /// <summary>
    /// The size is given in hundredths of a centimetre: 12345 is 123.45 cm, and 123.45 / 30.48 =
    /// 4.0502 feet. An unknown unit gives 0.
    /// </summary>
    [Theory]
    [InlineData(eUnitType.cm, 123.45f)]
    [InlineData(eUnitType.ft, 4.0502f)]
    [InlineData(eUnitType.yd, 1.35f)]
    [InlineData(eUnitType.m, 1.2345f)]
    [InlineData((eUnitType)9, 0)]
    public void A_fish_has_its_size_in_every_unit(eUnitType unit, float size)
    {
        CV_DataManager.Instance.distanceUnitType = unit;
        Assert.Equal(size, CV_Util.ConvertUnitFishSize(12345), 0.001f);
    }

    /// <summary>
    /// The first rule refuses a lone Korean letter that isn't part of a syllable. The second
    /// reports a full stop or an underscore, but not quotation marks or a colon.
    /// </summary>
    [Theory]
    [InlineData("물고기", true, false)]
    [InlineData("물ㄱ", false, false)]
    [InlineData("Mr. Cod", true, true)]
    [InlineData("Old \"Cod\": 7", true, false)]
    [InlineData("a_b", true, true)]
    [InlineData("", true, false)]
    public void Names_follow_two_rules(string name, bool isWhole, bool isSpecial) =>
        Assert.Equal((isWhole, isSpecial), (NameRules.CheckHangul(name), NameRules.ExistSpecialChar(name)));

    [Theory, InlineData(0, "0"), InlineData(999, "999"), InlineData(1000000, "1,000,000"), InlineData(-1234, "-1,234")]
    public void Numbers_are_grouped(int number, string text) => Assert.Equal(text, CV_Util.GetThousandCommaText(number));

    /// <summary>
    /// The winter time moves by one hour and the summer time by two, so the offset must be that of
    /// the date being told and not of the present, which is set to May.
    /// </summary>
    [Theory, InlineData("2026-01-10 22:30:00", "2026-01-10 23:30:00"), InlineData("2026-07-10 21:30:00", "2026-07-10 23:30:00")]
    public void A_time_is_told_as_the_clock_showed_it_then(string server, string player)
    {
        CV_App.Instance.Parsing_server_time("2026-05-01 12:00:00");
        Assert.Equal(DateTime.Parse(player), CV_Util.ToLocal(CV_Util.GetDateTimeCheck(server)));
    }

    /// <summary>
    /// A name that leads out of the folder, an absolute path and an empty name are all refused.
    /// </summary>
    [Theory, InlineData("../keys"), InlineData("/etc/passwd"), InlineData(".."), InlineData("")]
    public void A_profile_keeps_its_files_to_itself(string name) => Assert.Throws<ArgumentException>(() => CV_Util.GetPathForPersistent(name));
}
