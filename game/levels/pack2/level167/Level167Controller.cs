using Quorvik.Module;

namespace Tamsel;

/// <summary>The room of the sleeping heroes: the bag with three medicines, the gargoyles and the locked door.</summary>
public sealed class Level167Controller : SceneComponent
{
    /// <summary>The closed bag, and the one that opens in its place.</summary>
    public BoxCollider porchCol = null!;
    public SimpleAnimationController porchAnim = null!;
    public SceneObject medicines = null!;

    /// <summary>All who can take a medicine.</summary>
    public List<Level167Unit> units = [];

    /// <summary>All who patrol, the one with the key too.</summary>
    public List<PatrolCharacter> gargoyles = [];
    public Level167Simon simon = null!;
    public Level167Abel abel = null!;
    public Level167Gargoyle gargoyle = null!;
    public SimpleAnimationController gargoylesAttack = null!;
    public SceneObject doorLock = null!;
    public SceneObject doorLight = null!;
    public SceneObject roomMask = null!;
    public SceneObject doorKey = null!;

    /// <summary>Tells that the level must be begun again, when a medicine has gone to the wrong patient.</summary>
    public SceneObject retrySign = null!;

    private Level Level => abel.level;

    public void HideAllTargetLockOn() => units.ForEach(unit => unit.ShowLockOn(false));

    public void StopGargoyleMove(bool isStop) => gargoyles.ForEach(walker => walker.IsPausing = isStop);

    /// <summary>Only the crown wakes Simon, which leaves the wing for Abel. The sun is the gargoyle's, unless the star is looked for.</summary>
    public void CheckDose(Level167Medicine.Type type, Level167Unit patient) => retrySign.Active |= type switch
    {
        Level167Medicine.Type.Crown => patient != simon,
        Level167Medicine.Type.Wing => patient != abel,
        _ => patient != gargoyle && !(Level.IsStarMode && patient == abel),
    };

    public void Complete()
    {
        Level.SetInputState(false);
        StartRoutine(CoComplete());
    }

    protected override void FrameStep()
    {
        if (porchCol.Object.Active && Level.IsTouchObject(porchCol))
        {
            GameController.Instance.SoundAndVibration("Solved", Vibration.Mode.Pop);
            (porchCol.Object.Active, porchAnim.Object.Parent!.Active) = (false, true);
            porchAnim.PlayAnim("Open", ShowMedicines, isHandleInputState: true);
        }
    }

    private void ShowMedicines()
    {
        medicines.Active = true;
        GameController.Instance.SoundAndVibration("Solved2", Vibration.Mode.Pop);
    }

    private IEnumerator CoComplete()
    {
        doorKey.Active = true;
        GameController.Instance.SoundAndVibration("DoorClose", Vibration.Mode.Nope);
        Level.Announce("Unlocked");
        yield return 0.5f;
        doorKey.Active = doorLock.Active = false;
        yield return 0.2f;
        doorLight.Active = roomMask.Active = true;
        SoundManager.Instance.PlaySE("Solved2");
        yield return 1f;
        abel.Object.Active = simon.Object.Active = false;
        Level.CompleteAfter("Gone");
    }
}
