namespace Tamsel;

/// <summary>A fairy to carry to Gil or, while the player has not found her, the button for her hint.</summary>
public sealed class Level290Fairy : DragAndDropOrderUnit
{
    public Level290Controller controller = null!;
    public SceneObject hintButton = null!;

    /// <summary>Her picture.</summary>
    public SceneObject faily = null!;

    /// <summary>The level in which she hides.</summary>
    public int myLevel;

    /// <summary>Names the stage of that level.</summary>
    public Label stageTag = null!;
    public NoiseDead dead = null!;

    /// <summary>Her glow, which shrinks as she vanishes.</summary>
    public SceneObject effect = null!;

    private const float VanishTime = 1;

    public bool IsFairy { get; private set; }

    public override bool Detect()
    {
        if (!IsFairy)
        {
            controller.OnPressHintButton(myLevel);
        }

        return false;
    }

    public override void EndDrag()
    {
        if (IsFairy && (level.IsPausing || !controller.OnEndDrag(this)))
        {
            base.EndDrag();
            PlayAnimIfAny("Point");
            level.Announce("Wanted");
        }
    }

    public void Vanish()
    {
        (IsInactive, IsDragging) = (true, false);
        StartRoutine(CoVanish());
    }

    protected override void CreateStep()
    {
        base.CreateStep();
        stageTag.Text = $"{LevelMaster.Instance.db.StageOf(myLevel)}";
        IsFairy = User.Instance.IsFairy(myLevel);
        (faily.Active, hintButton.Active) = (IsFairy, !IsFairy);
        interaction = IsFairy ? interaction : Interaction.Touch;
    }

    private IEnumerator CoVanish()
    {
        Vector3 glow = effect.Transform.LocalScale;
        dead.Dead(VanishTime, 0, isSetInactive: true);
        yield return GameController.Instance.CoTimeAction(VanishTime, t => effect.Transform.LocalScale = glow * (1 - MathF.Min(t, 1)));
    }
}
