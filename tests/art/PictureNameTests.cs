/*
 * Publishes the content tables, derives the picture names they imply and checks that the picture
 * book knows each; names it lacks are reported together, once each, with the file to add.
 */
using Brinecast.Art;
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Tests;

public class PictureNameTests : GameTest
{
    [Fact]
    public void There_is_a_picture_for_every_name_that_the_tables_imply()
    {
        ArtBook.Register();
        Interface.Load();
        TableSet.Published = TableReader.ReadFolder(ContentFolder.Tables);
        Faults.None(PictureNames.Of(TableSet.Published).Values.SelectMany(names => names).Distinct().Where(name => !PictureBook.Knows(name))
            .Select(name => $"Nobody has drawn {Path.GetFileName(name)}. Put it into content/pictures as {Path.GetFileName(name)}.png."));
    }
}
