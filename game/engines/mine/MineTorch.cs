/*
 * Holds whether a wall torch burns, which MineDoor checks each frame to open. Hand torches and rat
 * flames call OnFire directly, while arrows come in through the trigger. A torch that is lit from
 * the start only shows its fire, without sound or remark.
 */
namespace Tamsel;

/// <summary>A torch on the wall. Once lit, it stays so.</summary>
public sealed class MineTorch : SceneComponent
{
    public SceneObject fire = null!;
    public MineTorchLine line = null!;
    public BoxCollider col = null!;
    public bool IsFired;

    /// <summary>Its light in the darkness.</summary>
    public SceneObject? mask;

    /// <summary>A unit that takes no touch until this torch is lit.</summary>
    public Unit? activateTarget;

    public void OnFire()
    {
        if (IsFired)
        {
            return;
        }

        IsFired = true;
        ShowFire();
        GameController.Instance.level.PlaySEInList("Fire2");
        activateTarget?.IsInactive = false;
        // MineDungeon.IsBowControllerActivateTarget looks for this reference; once it is gone,
        // MineUnit may switch the bow on and off.
        activateTarget = null;
        MineDungeon.Remark("TorchLit");
    }

    protected override void StartStep()
    {
        if (IsFired)
        {
            ShowFire();
        }
    }

    protected override void TriggerEnterStep(Collider other)
    {
        if (other.Object.Tag != "Arrow" || other.Get<FireArrow>() is not { } arrow)
        {
            return;
        }

        // A burning arrow is used up even by a lit torch, where OnFire does nothing.
        if (arrow.IsFired)
        {
            GameController.Instance.VibrationPop();
            arrow.Object.Destroy();
            OnFire();
        }
        else if (!IsFired)
        {
            MineDungeon.Remark("ColdArrow");
        }
    }

    private void ShowFire()
    {
        fire.Active = true;
        mask?.Active = true;
        line.OnConnect();
    }
}
