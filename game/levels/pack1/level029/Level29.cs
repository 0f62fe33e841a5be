/*
 * Keeps the order of the puzzle: other scripts compare the level's flag with these numbers and
 * call SetFlag when their step is done, which swaps the scene objects for the next one. The sun
 * waits for Watered, the lake for GrownBySun. The numbers must keep rising from step to step,
 * because the mage tests for flags below GrownByRain and picks his hint picture by the flag.
 */
namespace Tamsel;

/// <summary>A chain of farming steps. The flag is the last step that was done, and each script acts only at its own.</summary>
public sealed class Level29 : Level
{
    public const int Ploughed = 1;
    public const int Sown = 2;
    public const int Watered = 3;
    public const int CloudsGone = 4;
    public const int GrownBySun = 5;
    public const int RainCloudFormed = 6;
    public const int GrownByRain = 7;
    public const int MageWoken = 8;

    /// <summary>The field before and after ploughing.</summary>
    public Unit FieldA = null!;
    public Unit FieldB = null!;
    public Unit HoeDragging = null!;
    public Unit HoeAnim = null!;
    public Unit SeedAnim = null!;
    public Unit BagEmpty = null!;
    public Unit BagWateringAnim = null!;
    public Level29Plant plant = null!;
    public List<Unit> clouds = [];
    public Level29Sun sun = null!;
    public Level29RainCloud rainCloud = null!;
    public Level29Mage mage = null!;

    public override void OnHintUsed(int id)
    {
        base.OnHintUsed(id);
        mage.IsShowHint = true;
    }

    public override void SetFlag(int flag)
    {
        base.SetFlag(flag);
        SoundManager.Instance.PlaySE("Solved");
        // Each flag turns input back on, so a caller that wants it off must do that after SetFlag,
        // as the mage does when he wakes.
        SetInputState(true);
        // CloudsGone, GrownBySun and MageWoken have no case, as the sun, the plant and the mage
        // change the scene themselves.
        switch (flag)
        {
            case Ploughed:
                FieldA.Object.Active = false;
                FieldB.Object.Active = true;
                FieldB.col!.Enabled = true;
                HoeAnim.Object.Active = false;
                HoeDragging.BackToDefaultPosition();
                HoeDragging.Object.Active = true;
                break;
            case Sown:
                SeedAnim.Object.Active = false;
                BagEmpty.Object.Active = true;
                plant.SetSprite(0);
                break;
            case Watered:
                BagWateringAnim.Object.Active = false;
                plant.SetSprite(1);
                clouds.ForEach(cloud => cloud.IsInactive = false);
                break;
            case RainCloudFormed:
                sun.sunSpot.Active = false;
                sun.Object.Active = false;
                break;
            case GrownByRain:
                rainCloud.Object.Active = false;
                this.Announce("Grown");
                break;
        }
    }
}
