/*
 * Copies the transform of m_target on each late update, and leaves the object where it is while
 * there is no living target.
 */
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Keeps its object at the position, rotation and scale of another one.</summary>
public sealed class ConstraintTransform : Component
{
    public enum ScaleMode { LocalScale, HierarchyScale }

    public SceneObject? m_target;
    public ScaleMode scaleMode;

    protected override void OnLateUpdate()
    {
        if (!m_target.IsAlive()) return;
        Object.Position = m_target.Position;
        Object.Rotation = m_target.Rotation;
        Object.LocalScale = m_target.LocalScale;
        // Multiplies in the scale of each ancestor: a target scaled 2 under a parent scaled 3
        // gives 6.
        if (scaleMode == ScaleMode.HierarchyScale)
            for (var above = m_target.Parent; above != null; above = above.Parent) Object.LocalScale *= above.LocalScale;
    }
}
