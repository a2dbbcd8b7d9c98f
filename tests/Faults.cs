namespace Brinecast.Tests;

static class Faults
{
    /// <summary>Fails if there are faults, and reports all of them, a line each. Assert.Empty would only show how the first five begin.</summary>
    public static void None(IEnumerable<string> faults)
    {
        var all = faults.ToList();
        Assert.True(all.Count == 0, $"{all.Count} to mend:\n{string.Join('\n', all)}");
    }
}
