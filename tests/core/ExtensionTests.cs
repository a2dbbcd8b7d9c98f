/*
 * Checks that ToRGBHex limits channels to 0 to 1, drops alpha and cuts fractions: 0.5 * 255 =
 * 127.5 gives 7F.
 */
using System.Numerics;
using Brinecast.Client;

namespace Brinecast.Tests;

public class ExtensionTests
{
    [Fact]
    public void Colours_are_cut_to_their_bytes()
    {
        Assert.Equal("#FF7F00", new Vector4(1, 0.5f, 0, 1).ToRGBHex());
        Assert.Equal("#FF00FE", new Vector4(2, -1, 0.999f, 0).ToRGBHex());
    }
}
