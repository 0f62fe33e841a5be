/*
 * Turns the rub count of the base class into a clearer mirror and sparkles, and Level37Medusa
 * reads IsComplete after her stare to choose between victory and defeat.
 */
namespace Tamsel;

/// <summary>Abel's muddy shield. Its own picture is the mirror, which comes through with every rub.</summary>
public sealed class Level37MirrorShield : RubbingUnit
{
    /// <summary>The sparkle that each rub leaves.</summary>
    public SceneObject particle = null!;

    private int lastCount;

    public bool IsComplete => currentRubCount >= rubCount;

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        bool isOver = base.UpdateDrag(point, offset);
        ShowPolish();
        // Updates without a new rub leave no sparkle; with a rubCount of 5, the fifth rub also
        // announces "Polished", and a sixth adds nothing.
        if (currentRubCount > lastCount && currentRubCount <= rubCount)
        {
            Bounds box = col!.Bounds;
            Vector3 place = new(World.Decoration.Range(box.Min.X, box.Max.X), World.Decoration.Range(box.Min.Y, box.Max.Y), 0);
            GameController.Instance.ShowParticle(particle, place);
            lastCount = currentRubCount;
            if (IsComplete)
            {
                PlaySound("Solved");
                level.Announce("Polished");
            }
        }

        return isOver;
    }

    protected override void CreateStep()
    {
        base.CreateStep();
        ShowPolish();
    }

    /// <summary>
    /// Without the cast, integer division would give 0 for 2 rubs of 5 instead of 0.4.
    /// </summary>
    private void ShowPolish() => sprite!["_MixOpacity"] = MathF.Min((float)currentRubCount / rubCount, 1);
}
