using Brinecast.Client;
using Brinecast.Engine;

namespace Brinecast.Tests;

public class ViewFilesTests : GameTest
{
    [Fact]
    public void All_views_agree_with_the_code_the_styles_the_pictures_and_the_texts()
    {
        Art.ArtBook.Register();
        Interface.Load();
        Faults.None(Templates.Current.Check());
    }

    [Fact]
    public void All_screens_that_the_code_names_exist()
    {
        Interface.Load();
        Faults.None(ScreenNames.All.Where(name => !Templates.Current.Has(name)));
    }
}
