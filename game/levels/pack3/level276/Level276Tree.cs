namespace Tamsel;

/// <summary>The hollow tree in which a fairy sleeps. Knocking wakes her.</summary>
public sealed class Level276Tree : Unit
{
    public Fairy fairy = null!;

    /// <summary>The snoring that gives her away.</summary>
    public SceneObject snore = null!;
    public int knocksToWake;

    private int knocks;

    public override bool Detect()
    {
        PlayAnim("Knocked");
        if (++knocks == knocksToWake && !fairy.IsAquired)
        {
            (snore.Active, fairy.Object.Active) = (false, true);
            PlaySound("Solved");
        }

        return true;
    }

    protected override void StartStep()
    {
        base.StartStep();
        snore.Active = !fairy.IsAquired;
    }
}
