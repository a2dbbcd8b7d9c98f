/*
 * Checks how texts are chosen, filled in and written for each language. Most tests set the current
 * language and then format one text. Others write a text file to the profile and put it into use
 * through GameContent, as a server's texts would be, and look at what is shown in the end. The
 * last ones read a folder of texts directly and map system locales to languages.
 */
using System.Text;
using Brinecast.Client;
using Brinecast.Contract;

namespace Brinecast.Tests;

public class LocalizationTests : GameTest
{
    [Theory]
    [InlineData("English", "Ayu: 12,345 (6.7%) for €2.99, 9.5cm")]
    [InlineData("German", "Ayu: 12.345 (6,7\u00A0%) for 2,99\u00A0€, 9,5\u00A0cm")]
    [InlineData("French (France)", "Ayu: 12\u00A0345 (6,7\u00A0%) for 2,99\u00A0€, 9,5\u00A0cm")]
    [InlineData("Indonesian", "Ayu: 12.345 (6,7%) for €2,99, 9,5\u00A0cm")]
    public void Numbers_are_written_as_in_the_player_s_language(string language, string text)
    {
        CV_Localization.SetCurrentLanguage(language);
        // 6.66 is rounded to 6.7. The currency is the euro in each case; only its place, the
        // spaces and the separators follow the language.
        Assert.Equal(text, Numbers.Write($"{"Ayu"}: {12345} ({Numbers.Percent(6.66)}) for {2.99m:C}, {9.5}{Numbers.Unit("cm")}"));
    }

    /// <summary>
    /// Zero is the case to watch: English uses the plural for it, French the singular.
    /// </summary>
    [Theory]
    [InlineData("English", 1, "1 day left")]
    [InlineData("English", 3, "3 days left")]
    [InlineData("German", 1, "Noch 1 Tag")]
    [InlineData("Korean", 1, "1일 남음")]
    [InlineData("English", 0, "0 days left")]
    [InlineData("French (France)", 0, "Encore 0 jour")]
    public void A_word_follows_its_number(string language, int days, string text)
    {
        CV_Localization.SetCurrentLanguage(language);
        Assert.Equal(text, CV_Localization.Format("Shop_Day_Count", eTextCategory.Shop, days));
    }

    /// <summary>
    /// In English 11, 12 and 111 take "th" in spite of their last digit, while 1,002 goes by its 2.
    /// </summary>
    [Theory]
    [InlineData("English", "1st 2nd 3rd 4th 11th 12th 21st 111th 1,002nd")]
    [InlineData("French (France)", "1er 2e 3e 4e 11e 12e 21e 111e 1\u00A0002e")]
    public void A_place_is_written_as_people_say_it(string language, string places)
    {
        CV_Localization.SetCurrentLanguage(language);
        Assert.Equal(places, string.Join(' ', new[] { 1, 2, 3, 4, 11, 12, 21, 111, 1002 }
            .Select(place => CV_Localization.Format("Ranking_Place", eTextCategory.Ranking, place))));
    }

    /// <summary>
    /// After a consonant the particle is 이, after a vowel 가. A digit counts as it is spoken: 3 is
    /// "sam", which ends in a consonant.
    /// </summary>
    [Theory, InlineData("낚싯바늘", "낚싯바늘이 부족해요."), InlineData("진주", "진주가 부족해요."), InlineData("티어 3", "티어 3이 부족해요.")]
    public void A_Korean_particle_follows_the_sound_before_it(string lacking, string text)
    {
        CV_Localization.SetCurrentLanguage("Korean");
        Assert.Equal(text, CV_Localization.Format("Common_Lack", eTextCategory.Common, lacking));
    }

    // Texts may come from a strange server, so a format in them must not be able to fill the memory.
    [Theory, InlineData("{0:D3}", "007"), InlineData("{0:D1000}", "{0:D1000}"), InlineData("{0} {0,-99999}", "{0} {0,-99999}")]
    public void No_text_makes_a_number_endless(string text, string shown)
    {
        SafeFile.Write(Profile.PathOf("sent"), Encoding.UTF8.GetBytes("OnlyEn_Lv_X = " + text));
        new GameContent(new Dictionary<string, string> { ["texts/en/core/OnlyEn.txt"] = Profile.PathOf("sent") }).Use();
        // GetLevel puts 7 into OnlyEn_Lv_X. A text with too wide a format is shown just as it was
        // written, even its harmless first {0}.
        Assert.Equal(shown, CV_Localization.GetLevel(7));
    }

    [Fact]
    public void A_server_s_texts_replace_the_game_s_own_but_for_those_that_it_lacks_or_that_are_endless()
    {
        // The second text has 1,048,576 characters and is refused, so the game's own "MAX"
        // remains. Common_Ok isn't sent at all, and the rest of the file still counts.
        SafeFile.Write(Profile.PathOf("sent"), Encoding.UTF8.GetBytes($"OnlyEn_Lv_X = Rank {{0}}\nOnlyEn_MAX = {new string('x', 1 << 20)}"));
        new GameContent(new Dictionary<string, string> { ["texts/en/core/OnlyEn.txt"] = Profile.PathOf("sent") }).Use();
        Assert.Equal(
            ("Rank 7", "MAX", "OK"),
            (CV_Localization.GetLevel(7), CV_Localization.GetText("OnlyEn_MAX", eTextCategory.OnlyEn), CV_Localization.GetTextCommon("Common_Ok")));
    }

    [Fact]
    public void A_file_holds_the_texts_of_its_category()
    {
        var folder = Directory.CreateTempSubdirectory();
        try
        {
            Directory.CreateDirectory(folder.FullName + "/de");
            // The comment and the empty line are skipped. Only the first " = " divides key from
            // text, so "1 = 2, " keeps its own equals sign and the space at its end.
            File.WriteAllText(folder.FullName + "/de/Common.txt", "# Knöpfe\nCommon_Ok = Gut\n\nEffect = 1 = 2, \n");
            Assert.Equal(
                new() { ["Common/Common_Ok"] = "Gut", ["Common/Effect"] = "1 = 2, " },
                TextFiles.Read(CV_Enum.eLanguage.German, folder.FullName));
        }
        finally { folder.Delete(true); }
    }

    /// <summary>
    /// The country can outweigh the language, as en_ID gives Indonesian. Chinese needs a country or
    /// script to tell its two forms apart; a bare zh falls back to English, like languages the game
    /// doesn't have.
    /// </summary>
    [Theory]
    [InlineData("de_DE.UTF-8", CV_Enum.eLanguage.German)]
    [InlineData("it_IT", CV_Enum.eLanguage.English)]
    [InlineData("en_ID.UTF-8", CV_Enum.eLanguage.Indonesian)]
    [InlineData("zh_TW.UTF-8", CV_Enum.eLanguage.Chinese_Traditional)]
    [InlineData("zh-Hant-HK", CV_Enum.eLanguage.Chinese_Traditional)]
    [InlineData("zh-Hans", CV_Enum.eLanguage.Chinese_Simplified)]
    [InlineData("zh", CV_Enum.eLanguage.English)]
    [InlineData("C.UTF-8", CV_Enum.eLanguage.English)]
    public void The_first_start_speaks_the_language_of_the_system(string locale, CV_Enum.eLanguage language) =>
        Assert.Equal(language, CV_DeviceLocale.ChooseLanguage(locale));
}
