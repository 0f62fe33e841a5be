namespace Tamsel;

/// <summary>Each of the eight fairies darns an eighth of Gil's wing. With all of them he flies.</summary>
public sealed class Level290Controller : CollectibleGate
{
    public BoxCollider gilCol = null!;

    /// <summary>A copy of it is shown for each fairy.</summary>
    public SceneObject wingEffect = null!;
    public SimpleAnimationController gilAnim = null!;
    public SpriteRenderer wingDamaged = null!;
    public SpriteRenderer wing = null!;

    private const int FairyCount = 8;
    private const int Headline = 3027;

    public int numHealedFairy { get; private set; }

    protected override GoatCoinHintConfirmPopup.Type Wanted => GoatCoinHintConfirmPopup.Type.Fairy;

    /// <summary>Returns whether the fairy was dropped on Gil and has gone to work.</summary>
    public bool OnEndDrag(Level290Fairy fairy)
    {
        if (!fairy.IsIntersects(gilCol))
        {
            return false;
        }

        fairy.Vanish();
        GameController.Instance.ShowParticle(wingEffect, wingEffect.Transform.Position);
        level.PlaySEInList("Heal");
        numHealedFairy++;
        UpdateWingMat();
        if (numHealedFairy == FairyCount)
        {
            StartRoutine(CoComplete());
        }
        else
        {
            level.Announce(level.units.Exists(unit => unit is Level290Fairy { IsFairy: true, IsInactive: false }) ? "Darned" : "Short");
        }

        return true;
    }

    protected override void StartStep() => UpdateWingMat();

    private void UpdateWingMat()
    {
        float healed = (float)numHealedFairy / FairyCount;
        (wingDamaged["_MixOpacity"], wing["_MixOpacity"]) = (1 - healed, healed);
    }

    private IEnumerator CoComplete()
    {
        level.SetInputState(false);
        level.Announce("Healed");
        gilAnim.PlayAnim("Recover", () => gilAnim.PlayAnim("Flying", null));
        yield return 1f;
        level.PlaySEInList("Wing");
        yield return 2f;
        level.CompleteSpecial(Headline);
    }
}
