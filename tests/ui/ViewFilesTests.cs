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
        Assert.Equal([], Templates.Current.Check());
    }
}
