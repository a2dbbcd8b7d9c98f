using System.Numerics;

namespace Brinecast.Engine;

/// <summary>Looks along its object's z axis.</summary>
public sealed class Camera : Component
{
    /// <summary>The angle from the lower to the upper edge, in degrees.</summary>
    public float FieldOfView { get; set; } = 50;
    public float Near { get; set; } = 0.3f;
    public float Far { get; set; } = 400;
    /// <summary>Cameras with a higher number draw over the others.</summary>
    public int Order { get; set; }
    /// <summary>True when its picture covers all that cameras of a lower order see, so that they needn't draw.</summary>
    public bool IsOpaque { get; set; }
    /// <summary>Bit n shows the objects of layer n, in the light of that layer. Layers 30 and 31 are for places apart from the scene.</summary>
    public int Layers { get; set; } = (1 << 30) - 1;

    internal bool Sees(SceneObject thing) => (Layers >> thing.Layer & 1) != 0;

    /// <summary>True for a camera that looks from above into water that is cut open. A camera below the surface always sees under water.</summary>
    public bool SeesUnderWater { get; set; }

    /// <summary>The picture's width divided by its height: the window's, unless set.</summary>
    public float Aspect
    {
        get => _aspect > 0 ? _aspect : (float)Screen.Current.Width / Screen.Current.Height;
        set => _aspect = value;
    }
    float _aspect;

    protected internal override void OnEnable() => SceneView.Current.Cameras.Add(this);
    protected internal override void OnDisable() => SceneView.Current.Cameras.Remove(this);

    /// <summary>From the world to the camera's own space, for row vectors: x right, y up, z away from it.</summary>
    internal Matrix4x4 View
    {
        get
        {
            var pose = Matrix4x4.CreateFromQuaternion(Object.Rotation);
            pose.Translation = Object.Position;
            Matrix4x4.Invert(pose, out var view);
            return view;
        }
    }

    float HalfHeight => MathF.Tan(FieldOfView * MathF.PI / 360);     // at distance 1

    /// <summary>
    /// Where a point of the world is seen: x and y from 0 to 1, counted from the lower left corner, and z is its distance. Below 0 the point
    /// lies behind the camera.
    /// </summary>
    public Vector3 ToViewport(Vector3 point)
    {
        var p = Vector3.Transform(point, View);
        float half = HalfHeight * MathF.Max(MathF.Abs(p.Z), 1e-4f);
        return new Vector3(0.5f + p.X / (2 * half * Aspect), 0.5f + p.Y / (2 * half), p.Z);
    }

    /// <summary>Where a point of the world is seen, in pixels from the window's upper left corner, as the finger's position is given.</summary>
    public Vector2 ToScreen(Vector3 point)
    {
        var place = ToViewport(point);
        return new Vector2(place.X * Screen.Current.Width, (1 - place.Y) * Screen.Current.Height);
    }

    /// <summary>The ray from the camera through a pixel of the window; its direction has length 1.</summary>
    public (Vector3 Origin, Vector3 Direction) RayAt(Vector2 pixels)
    {
        float right = pixels.X / Screen.Current.Width - 0.5f, up = 0.5f - pixels.Y / Screen.Current.Height;
        var ahead = new Vector3(right * 2 * HalfHeight * Aspect, up * 2 * HalfHeight, 1);
        return (Object.Position, Vector3.Normalize(Vector3.Transform(ahead, Object.Rotation)));
    }
}
