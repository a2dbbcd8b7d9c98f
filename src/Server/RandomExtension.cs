namespace Brinecast.Server;

static class RandomExtension
{
    /// <summary>Draws one of several things, each with a chance in proportion to its weight. Null when none has a weight above 0.</summary>
    public static T? Draw<T>(this Random random, IEnumerable<T> from, Func<T, float> weight) where T : class
    {
        T? chosen = null;
        float sum = 0;
        foreach (var one in from)
        {
            sum += weight(one);
            if (random.NextSingle() * sum < weight(one)) chosen = one;
        }
        return chosen;
    }
}
