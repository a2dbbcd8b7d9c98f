using Brinecast.Client;
using Brinecast.Contract;

namespace Brinecast.Tests;

public class LocalizationTests
{
    [Fact]
    public void A_file_holds_the_texts_of_its_category()
    {
        var folder = Directory.CreateTempSubdirectory();
        try
        {
            Directory.CreateDirectory(folder.FullName + "/de");
            File.WriteAllText(folder.FullName + "/de/Common.txt", "# Knöpfe\nCommon_Ok = Gut\n\nEffect = 1 = 2, \n");
            Assert.Equal(new() { ["Common/Common_Ok"] = "Gut", ["Common/Effect"] = "1 = 2, " }, TextFiles.Read(CV_Enum.eLanguage.German, folder.FullName));
        }
        finally { folder.Delete(true); }
    }

    [Theory]
    [InlineData("de_DE.UTF-8", CV_Enum.eLanguage.German)]
    [InlineData("it_IT", CV_Enum.eLanguage.English)]
    [InlineData("en_ID.UTF-8", CV_Enum.eLanguage.Indonesian)]
    [InlineData("zh_TW.UTF-8", CV_Enum.eLanguage.Chinese_Traditional)]
    [InlineData("zh-Hans", CV_Enum.eLanguage.Chinese_Simplified)]
    [InlineData("zh", CV_Enum.eLanguage.English)]
    [InlineData("C.UTF-8", CV_Enum.eLanguage.English)]
    public void The_first_start_speaks_the_language_of_the_system(string locale, CV_Enum.eLanguage language) => Assert.Equal(language, CV_DeviceLocale.ChooseLanguage(locale));
}
