namespace Brinecast.Engine;

/// <summary>Lets the <see cref="Daylight"/> of its object fall through waves: a net of brightness moves over all that lies in the water.</summary>
public sealed class Caustics_Generator : Component
{
    public Texture? causticTexture;
    public DrawnTexture? renderTexture;                              // several lights may share it: then it is drawn only once
    public Shading? causticsMaterial;

    protected internal override void OnStart()
    {
        if (causticTexture == null || renderTexture == null || causticsMaterial == null) return;
        Caustics_Renderer.Setup(causticTexture, renderTexture, causticsMaterial);
        GetComponent<Daylight>()?.Cookie = renderTexture;
    }
}

/// <summary>Draws the moving patterns of all lights, each of them once a frame.</summary>
public static class Caustics_Renderer
{
    sealed class Pattern(Texture from, DrawnTexture to, Shading look)
    {
        public readonly DrawnTexture To = to;
        bool _isDrawn;

        public void Draw()
        {
            if (_isDrawn) return;
            look.Set("time", SceneView.Time);
            To.Draw(from, look);
            _isDrawn = true;
        }

        public void Reset() => _isDrawn = false;
    }

    sealed class Registry
    {
        public readonly List<Pattern> Patterns = [];
    }

    static List<Pattern> Patterns => World.Current.Get<Registry>().Patterns;

    /// <summary>Says how a pattern's texture is drawn. Where several lights share it, the first one decides.</summary>
    public static void Setup(Texture causticTexture, DrawnTexture renderTexture, Shading causticsMaterial)
    {
        if (!Patterns.Exists(pattern => pattern.To == renderTexture)) Patterns.Add(new(causticTexture, renderTexture, causticsMaterial));
    }

    internal static void UpdateTexture(DrawnTexture renderTexture) => Patterns.Find(pattern => pattern.To == renderTexture)?.Draw();

    internal static void Reset()
    {
        foreach (var pattern in Patterns) pattern.Reset();
    }
}
