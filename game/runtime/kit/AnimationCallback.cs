/*
 * Switches the colliders or whole objects of its nodes on or off, either one node by its index or
 * all in list order, so that of two nodes with the same target the later one wins.
 */
using Platform.Physics;
using Platform.Scene;

namespace Tamsel;

/// <summary>Small steps that clips and triggers set off by their number.</summary>
public sealed class AnimationCallback : SceneComponent
{
    public List<AnimationCallbackNode> nodes = [];

    public enum Type
    {
        ShowCollider = 0,
        HideCollider = 1,
        ShowObject = 4,
        HideObject = 5,
    }

    /// <summary>
    /// An index outside the list throws, while a type without a case does nothing.
    /// </summary>
    public void AnimationCallback1(int idx)
    {
        AnimationCallbackNode node = nodes[idx];
        switch (node.type)
        {
            case Type.ShowCollider: node.target.Get<Collider>()!.Enabled = true; break;
            case Type.HideCollider: node.target.Get<Collider>()!.Enabled = false; break;
            case Type.ShowObject: node.target.Active = true; break;
            case Type.HideObject: node.target.Active = false; break;
        }
    }

    public void AnimationCallbackAll()
    {
        for (int i = 0; i < nodes.Count; i++)
        {
            AnimationCallback1(i);
        }
    }
}
