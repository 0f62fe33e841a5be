using Platform.Sounds;

namespace Tamsel;

/// <summary>The turret on the deck. One fighter at a time is safe in it, and comes out healed.</summary>
public sealed class Level134CastleTarget : SceneComponent
{
    private const float HeartSwell = 1.2f;

    /// <summary>The mark that is shown while the player may choose it.</summary>
    public SceneObject target = null!;

    /// <summary>Shown while somebody is inside.</summary>
    public SceneObject unitTarget = null!;

    /// <summary>Each fighter at the window, by his id.</summary>
    public List<SceneObject> unitImages = [];
    public Transform heart = null!;
    public BoxCollider col = null!;
    public int HealVal = 100;
    public Sound healSound = null!;

    public Level134Unit? CurrentUnit { get; private set; }

    public void SetUnit(Level134Unit unit)
    {
        Occupy(unit);
        unitImages.ForEach(image => image.Active = image == unitImages[unit.id]);
        unit.Object.Active = false;
        StartRoutine(CoHeartAnim());
        SoundManager.Instance.PlaySE("DoorClose");
    }

    public void RemoveUnit()
    {
        StopAllRoutines();
        CurrentUnit?.Object.Active = true;
        Occupy(null);
    }

    /// <summary>Answers a second fighter who wants to get in.</summary>
    public void Refuse() => Get<ClipPlayer>()!.Play("Engaged");

    public void ShowTarget() => target.Active = CurrentUnit is null;

    public void HideTarget() => target.Active = false;

    private void Occupy(Level134Unit? unit)
    {
        CurrentUnit = unit;
        unitTarget.Active = unit is not null;
        ShowTarget();
    }

    private IEnumerator CoHeartAnim()
    {
        yield return GameController.Instance.CoTimeAction(1, t => heart.LocalScale = new Vector3(float.Lerp(1, HeartSwell, MathF.Min(t, 1))));
        yield return GameController.Instance.CoTimeAction(1, t => heart.LocalScale = new Vector3(float.Lerp(HeartSwell, 1, MathF.Min(t, 1))));
    }
}
