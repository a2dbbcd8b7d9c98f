using System.Numerics;

namespace Brinecast.Engine;

/// <summary>
/// The order in which things are drawn. Solid things come first, as they hide parts of sky and sea, whose pixels take long to draw.
/// Transparent things come last, as all that is seen through them has to be there.
/// </summary>
public enum Pass { Solid, Sky, Sea, Clear }

/// <summary>Something that cameras see.</summary>
public abstract class Renderer : Component
{
    public Pass Pass { get; set; }

    internal Matrix4x4 Place;                                        // from its own space to the world's, for the picture that is being drawn
    internal virtual Matrix4x4 FindPlace() => Object.ToWorld;
    /// <summary>A ball around all that it draws, in its own space.</summary>
    internal abstract (Vector3 Centre, float Radius) Bounds { get; }
    internal abstract void Draw(SceneView view);
    internal virtual Texture? Texture => null;

    protected internal override void OnEnable() => SceneView.Current.Renderers.Add(this);
    protected internal override void OnDisable() => SceneView.Current.Renderers.Remove(this);
}
