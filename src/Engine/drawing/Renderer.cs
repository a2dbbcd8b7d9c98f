using System.Numerics;

namespace Brinecast.Engine;

/// <summary>When something is drawn: near solid things hide the dear pixels of sky and sea, and what is clear needs all else behind it.</summary>
public enum Pass { Solid, Sky, Sea, Clear }

/// <summary>Something that cameras see.</summary>
public abstract class Renderer : Component
{
    public Pass Pass { get; set; }

    internal Matrix4x4 Place;                                        // of this picture
    internal virtual Matrix4x4 FindPlace() => Object.ToWorld;
    internal abstract (Vector3 Centre, float Radius) Bounds { get; }
    internal abstract void Draw(SceneView view);
    internal virtual Texture? Texture => null;

    protected internal override void OnEnable() => SceneView.Current.Renderers.Add(this);
    protected internal override void OnDisable() => SceneView.Current.Renderers.Remove(this);
}
