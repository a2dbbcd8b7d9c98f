namespace Brinecast.Art;

/// <summary>The room in which music is heard, with its echoes: eight delays of different lengths, in samples, that feed each other.</summary>
static class Room
{
    static readonly int[] Delays = [1129, 1327, 1511, 1723, 1907, 2129, 2311, 2539];

    /// <summary>
    /// Adds the echoes of `input` to both sides. They last `ring` seconds. For a loop they are worked out for its end first, so that the end rings
    /// on into the beginning.
    /// </summary>
    public static void Add(float[] input, float[] left, float[] right, float ring, bool loop, float brightness = .6f)
    {
        float[][] lines = Delays.Select(d => new float[d]).ToArray();
        float[] loss = Delays.Select(d => MathF.Exp(-6.9f * d / (ring * Wave.Rate))).ToArray();
        int[] at = new int[8];
        float[] damped = new float[8];
        // Of the loop only the last part can still be heard at its beginning: so begin that far before it.
        int start = loop ? -Math.Min(input.Length, (int)(ring * 1.5f * Wave.Rate)) : 0;
        for (int i = start; i < input.Length; i++)
        {
            float sum = 0;
            for (int k = 0; k < 8; k++)
            {
                damped[k] += brightness * (lines[k][at[k]] * loss[k] - damped[k]);
                sum += damped[k];
            }
            if (i >= 0)
            {
                left[i] += damped[0] + damped[2] + damped[4] + damped[6];
                right[i] += damped[1] + damped[3] + damped[5] + damped[7];
            }
            float fresh = input[i < 0 ? i + input.Length : i] * .35f - sum / 4;
            for (int k = 0; k < 8; k++)
            {
                lines[k][at[k]] = damped[k] + fresh;
                if (++at[k] == lines[k].Length) at[k] = 0;
            }
        }
    }
}
