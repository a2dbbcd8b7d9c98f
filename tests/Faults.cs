namespace Brinecast.Tests;

static class Faults
{
    /// <summary>Fails with all that is wrong, a line each: a collection's own report is cut off after a few letters.</summary>
    public static void None(IEnumerable<string> faults)
    {
        var all = faults.ToList();
        Assert.True(all.Count == 0, $"{all.Count} to mend:\n{string.Join('\n', all)}");
    }
}
