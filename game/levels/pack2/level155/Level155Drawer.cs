using Platform.Sounds;
using Quorvik.Module;

namespace Tamsel;

/// <summary>The locked drawer. Once it is open, a tap shows the box in it from near.</summary>
public sealed class Level155Drawer : Unit
{
    public Level155Box box = null!;
    public SimpleAnimationController anim = null!;
    public Level155Ocarina ocarina = null!;

    /// <summary>The box as it is seen in the drawer.</summary>
    public SceneObject boxObject = null!;
    public Sound disableSound = null!;

    public bool IsOpened { get; private set; }

    public void Open()
    {
        if (!IsOpened)
        {
            IsOpened = true;
            GameController.Instance.SoundAndVibration("Switch3", Vibration.Mode.Nope);
            anim.PlayAnimSimple("Open");
        }
    }

    public void SetComplete() => (ocarina.Object.Active, ocarina.IsInactive, boxObject.Active, IsInactive) = (true, false, false, true);

    public override bool Detect()
    {
        if (IsOpened)
        {
            box.Show();
        }
        else
        {
            GameController.Instance.SoundAndVibration(disableSound, Vibration.Mode.Peek);
            anim.PlayAnimSimple("Shake");
        }

        return true;
    }
}
