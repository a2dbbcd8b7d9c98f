using Brinecast.Client;

namespace Brinecast.Tests;

public class LocalizationTests
{
    [Fact]
    public void AFileHoldsTheTextsOfItsCategory()
    {
        var folder = Directory.CreateTempSubdirectory();
        try
        {
            Directory.CreateDirectory(folder.FullName + "/de");
            File.WriteAllText(folder.FullName + "/de/Common.txt", "# Knöpfe\nCommon_Ok = Gut\n\nEffect = 1 = 2, \n");
            Assert.Equal(new() { ["Common/Common_Ok"] = "Gut", ["Common/Effect"] = "1 = 2, " }, TextFiles.Read(Contract.CV_Enum.eLanguage.German, folder.FullName));
        }
        finally { folder.Delete(true); }
    }
}
