namespace Tamsel;

/// <summary>The party lies about on the beach. When the last potion is drunk, everybody must be up.</summary>
public sealed class Level281Controller : SceneComponent
{
    public List<Level281Unit> units = [];

    /// <summary>A copy of it is shown on whoever drinks.</summary>
    public SceneObject effectTemplate = null!;
    public SceneObject gilFire = null!;
    public SceneObject kaiSweat = null!;
    public List<Level281Portion> potions = [];

    private const float EndDelay = 0.5f;

    public bool IsUnusedPotion => potions.Exists(potion => !potion.IsUsed);

    public Level281Unit GetUnit(Level281Unit.Kind kind) => units.First(unit => unit.kind == kind);

    /// <summary>Ends the level if no potion is left, and returns whether it did.</summary>
    public bool CheckComplete()
    {
        if (IsUnusedPotion)
        {
            return false;
        }

        Level level = GameController.Instance.level;
        if (units.TrueForAll(unit => unit.IsActive))
        {
            units.ForEach(unit => unit.Complete());
            SoundManager.Instance.StopBGM();
            SoundManager.Instance.PlaySE("Solved2");
            level.Announce("AllUp");
            GameController.Instance.DelayedAction(level.Complete, EndDelay);
        }
        else
        {
            level.Announce("OutOfPotions");
            GameController.Instance.DelayedAction(level.FailAndReloadLevel, EndDelay);
        }

        return true;
    }
}
