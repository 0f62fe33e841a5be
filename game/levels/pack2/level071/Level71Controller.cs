namespace Tamsel;

/// <summary>The fight against Dalua. Abel's blow drives him into the air; only then can a burning arrow light the red torch. Another arrow brings
/// him down, Gordon's light spell through the red torch blinds him, and Abel ends it. Nothing can be lost.</summary>
public sealed class Level71Controller : Level
{
    private const int FirstOrder = 20;
    private const int EndingMessage = 86;

    /// <summary>Those who are sorted by height after each drop.</summary>
    public List<SceneObject> sortTargetUnits = [];
    public BowController bowController = null!;
    public SceneObject completeCanvas = null!;
    public Level71LineDrawer lineDrawer = null!;

    public override void SetInputState(bool isEnable)
    {
        base.SetInputState(isEnable);
        bowController.DisableShoot = !isEnable;
        if (!isEnable)
        {
            lineDrawer.ClearLine(); // the lock takes the finger off a half drawn spell
        }
    }

    public void SortTargetUnits() => SortSprites(sortTargetUnits, FirstOrder);

    public void LevelComplete()
    {
        completeCanvas.Active = true;
        CompleteSpecial(EndingMessage);
    }

    protected override void StartStep()
    {
        base.StartStep();
        SortTargetUnits();
    }
}
