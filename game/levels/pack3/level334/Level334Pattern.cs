using Quorvik.Module;

namespace Tamsel;

/// <summary>A plate in its close-up. Both show the same winged horse, seen from the two sides, so its number reads differently; the half heart
/// tells to which half of the lock that number belongs.</summary>
public sealed class Level334Pattern : SceneComponent
{
    public Transform pegasus = null!;
    public SceneObject LTargetSymbol = null!;
    public SceneObject RTargetSymbol = null!;

    private bool isTouched;

    public bool IsShowing { get; private set; }

    public void Show(bool isR)
    {
        Object.Active = true;
        pegasus.LocalScale = new Vector3(isR ? -1 : 1, 1, 1);
        (LTargetSymbol.Active, RTargetSymbol.Active) = (isR, !isR);
        (isTouched, IsShowing) = (false, true);
        SoundManager.Instance.PlaySE("Select2");
    }

    public void Hide()
    {
        IsShowing = Object.Active = false;
        SoundManager.Instance.PlaySE("Reset");
    }

    protected override void FrameStep()
    {
        InputManager.TouchState state = InputManager.Instance.State;
        isTouched |= state == InputManager.TouchState.Down;
        if (isTouched && state == InputManager.TouchState.Up)
        {
            Hide();
        }
    }
}
