/*
 * Runs a list of steps that switch colliders, units and objects, send a unit back or unlock the
 * input. AnimationCallback1 runs the step at one index, and AnimationCallbackAll passes it each
 * index in turn within a single call.
 */
namespace Tamsel;

/// <summary>A list of small steps, such as showing an object, that clips and actions run by index or all at once.</summary>
public sealed class AnimationCallback : SceneComponent
{
    public List<AnimationCallbackNode> nodes = [];

    public enum Type
    {
        ShowCollider,
        HideCollider,
        ActivateUnit,
        InactivateUnit,
        ShowObject,
        HideObject,
        BackToPositon,
        EnableInput,
    }

    public void AnimationCallback1(int idx)
    {
        SceneObject target = nodes[idx].target;
        switch (nodes[idx].type)
        {
            case Type.ShowCollider: target.Get<Collider>()!.Enabled = true; break;
            case Type.HideCollider: target.Get<Collider>()!.Enabled = false; break;
            case Type.ActivateUnit: target.Get<Unit>()!.IsInactive = false; break;
            case Type.InactivateUnit: target.Get<Unit>()!.IsInactive = true; break;
            case Type.ShowObject: target.Active = true; break;
            case Type.HideObject: target.Active = false; break;
            case Type.BackToPositon: target.Get<Unit>()!.BackToDefaultPosition(); break;
            // The only step that does not use its target, which may therefore stay null here.
            case Type.EnableInput: GameController.Instance.level.SetInputState(true); break;
        }
    }

    public void AnimationCallbackAll()
    {
        // List order counts: ShowObject followed by HideObject on the same target leaves it
        // hidden.
        for (int i = 0; i < nodes.Count; i++)
        {
            AnimationCallback1(i);
        }
    }
}
