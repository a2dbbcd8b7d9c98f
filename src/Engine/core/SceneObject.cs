using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace Brinecast.Engine;

/// <summary>
/// A named node of a scene with a pose and components. The world is left-handed: x right, y up, z away from the viewer.
/// </summary>
public sealed class SceneObject
{
    readonly List<SceneObject> _children = [];
    readonly List<Component> _components = [];

    public World World { get; }
    public Scene Scene { get; internal set; }
    public string Name { get; set; }
    /// <summary>Cameras choose by it which objects they show, and which lights shine in their picture.</summary>
    public int Layer { get; set; }
    public SceneObject? Parent { get; private set; }
    public IReadOnlyList<SceneObject> Children => _children;
    public bool IsDestroyed { get; private set; }
    /// <summary>The widget that makes the object a part of the interface; null for all other objects.</summary>
    public Widget? Widget { get; internal set; }

    /// <summary>Sets the layer of the object and of all its descendants.</summary>
    public void SetLayer(int layer)
    {
        Layer = layer;
        foreach (var child in _children) child.SetLayer(layer);
    }

    /// <summary>The object's own switch; see <see cref="IsActive"/>.</summary>
    public bool ActiveSelf { get; private set; } = true;
    /// <summary>True when the object and all of its ancestors are switched on.</summary>
    public bool IsActive { get; private set; }

    public SceneObject(string name, SceneObject? parent = null, bool active = true)
    {
        Name = name;
        World = parent?.World ?? World.Current;
        ActiveSelf = active;
        Scene = parent?.Scene ?? World.Scenes.Active;
        Parent = parent;
        (parent?._children ?? Scene.RootList).Add(this);
        IsActive = active && (parent?.IsActive ?? true);
    }

    // ---- tree ----

    public SceneObject Root => Parent?.Root ?? this;
    /// <summary>True when this object is the root itself or one of its descendants.</summary>
    public bool IsWithin(SceneObject root) => this == root || Parent?.IsWithin(root) == true;
    public string Path => Parent == null ? Name : $"{Parent.Path}/{Name}";

    /// <summary>The place among the siblings; later ones are drawn over earlier ones.</summary>
    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            Siblings.Remove(this);
            Siblings.Insert(Math.Clamp(value, 0, Siblings.Count), this);
        }
    }

    List<SceneObject> Siblings => Parent?._children ?? Scene.RootList;

    /// <summary>
    /// Moves the object below another one, or to the top of its scene when the parent is null. It keeps its local pose, which counts
    /// from the new parent then, unless it is to keep its pose in the world.
    /// </summary>
    public void SetParent(SceneObject? parent, bool keepWorldPose = false)
    {
        if (parent == Parent || IsDestroyed) return;
        if (parent?.IsWithin(this) == true) throw new ArgumentException($"{Path} can't become its own descendant");
        var (position, rotation) = (Position, Rotation);
        Siblings.Remove(this);
        Parent = parent;
        MoveTo(parent?.Scene ?? Scene);
        Siblings.Add(this);
        if (keepWorldPose)
        {
            Position = position;
            Rotation = rotation;
        }
        RefreshActive();
    }

    internal void MoveTo(Scene scene)
    {
        Scene = scene;
        foreach (var child in _children) child.MoveTo(scene);
    }

    /// <summary>The first descendant of that name, depth first, inactive ones too.</summary>
    public SceneObject? Find(string name)
    {
        foreach (var child in _children)
            if (child.Name == name) return child;
            else if (child.Find(name) is { } found) return found;
        return null;
    }

    // ---- components ----

    public T AddComponent<T>() where T : Component, new() => (T)Add(new T());
    public Component AddComponent(Type type) => Add((Component)Activator.CreateInstance(type)!);

    Component Add(Component component)
    {
        if (IsDestroyed) throw new InvalidOperationException($"{Path} is destroyed");
        component.Object = this;
        _components.Add(component);
        World.Try(component, static c => c.OnCreate());
        World.Refresh(component);
        return component;
    }

    public T? GetComponent<T>() where T : class
    {
        foreach (var component in _components)
            if (component is T found) return found;
        return null;
    }

    public T GetOrAddComponent<T>() where T : Component, new() => GetComponent<T>() ?? AddComponent<T>();

    /// <summary>Searches this object and its ancestors, inactive ones too.</summary>
    public T? GetComponentInParents<T>() where T : class => GetComponent<T>() ?? Parent?.GetComponentInParents<T>();

    public T? GetComponentInChildren<T>(bool includeInactive = true) where T : class
    {
        if (!includeInactive && !IsActive) return null;
        if (GetComponent<T>() is { } own) return own;
        foreach (var child in _children)
            if (child.GetComponentInChildren<T>(includeInactive) is { } found) return found;
        return null;
    }

    public List<T> GetComponentsInChildren<T>(bool includeInactive = true) where T : class
    {
        var found = new List<T>();
        Collect(this);
        return found;

        void Collect(SceneObject from)
        {
            if (!includeInactive && !from.IsActive) return;
            foreach (var component in from._components)
                if (component is T match) found.Add(match);
            foreach (var child in from._children) Collect(child);
        }
    }

    // ---- active ----

    public void SetActive(bool active)
    {
        if (ActiveSelf == active) return;
        ActiveSelf = active;
        RefreshActive();
    }

    void RefreshActive()
    {
        bool active = ActiveSelf && !IsDestroyed && (Parent?.IsActive ?? true);
        if (active == IsActive) return;
        IsActive = active;
        // By index, as the callbacks may add components and children.
        for (int i = 0; i < _components.Count; i++) World.Refresh(_components[i]);
        for (int i = 0; i < _children.Count; i++) _children[i].RefreshActive();
    }

    // ---- end ----

    /// <summary>Destroys the object and its descendants at the end of the step.</summary>
    public void Destroy()
    {
        if (!IsDestroyed) World.DestroyLater(this);
    }

    public void DestroyNow()
    {
        if (IsDestroyed) return;
        SetActive(false);
        foreach (var child in _children.ToArray()) child.DestroyNow();
        foreach (var component in _components.ToArray()) End(component);
        IsDestroyed = true;
        Siblings.Remove(this);
    }

    public void Remove(Component component)
    {
        if (component.IsDestroyed) return;
        component.Enabled = false;
        End(component);
        _components.Remove(component);
    }

    void End(Component component)
    {
        World.Routines.StopAll(component);
        World.DelayedCalls.Cancel(component, null);
        component.IsDestroyed = true;
        World.Try(component, static c => c.OnDestroy());
    }

    // ---- pose ----

    public Vector3 LocalPosition { get; set; }
    public Quaternion LocalRotation { get; set; } = Quaternion.Identity;
    public Vector3 LocalScale { get; set; } = Vector3.One;

    /// <summary>Degrees; turns about z, then x, then y.</summary>
    public Vector3 LocalAngles { get => LocalRotation.ToAngles(); set => LocalRotation = Pose.FromAngles(value); }

    /// <summary>From the object's own space to the world's, for row vectors.</summary>
    public Matrix4x4 ToWorld
    {
        get
        {
            var local = Matrix4x4.CreateScale(LocalScale) * Matrix4x4.CreateFromQuaternion(LocalRotation);
            local.Translation = LocalPosition;
            return Parent == null ? local : local * Parent.ToWorld;
        }
    }

    public Vector3 Position
    {
        get => Parent == null ? LocalPosition : Vector3.Transform(LocalPosition, Parent.ToWorld);
        set => LocalPosition = Parent == null ? value : Parent.ToLocal(value);
    }

    public Quaternion Rotation
    {
        get => Parent == null ? LocalRotation : Parent.Rotation * LocalRotation;
        set => LocalRotation = Parent == null ? value : Quaternion.Inverse(Parent.Rotation) * value;
    }

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Vector3 ToWorldPoint(Vector3 local) => Vector3.Transform(local, ToWorld);
    public Vector3 ToLocal(Vector3 point) => Matrix4x4.Invert(ToWorld, out var inverse) ? Vector3.Transform(point, inverse) : Vector3.Zero;

    public void LookAt(Vector3 target) => Rotation = Pose.Looking(target - Position, Vector3.UnitY);

    public override string ToString() => Path;
}

public static class SceneObjectExtensions
{
    /// <summary>False for null and for what was destroyed. Ask this before using a reference that was kept from an earlier step.</summary>
    public static bool IsAlive([NotNullWhen(true)] this SceneObject? thing) => thing is { IsDestroyed: false };
    public static bool IsAlive([NotNullWhen(true)] this Component? thing) => thing is { IsDestroyed: false };
}
