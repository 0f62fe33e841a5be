namespace Tamsel;

/// <summary>A portrait that is screwed to its rail: a tap only shakes it.</summary>
public sealed class Level241Picture : Unit
{
    public ShakeController shake = null!;

    public override bool Detect()
    {
        if (shake.StartShake(0.25f, 0.03f))
        {
            level.PlaySEInList("NoMove");
            level.Announce("PortraitTouched");
        }

        return base.Detect();
    }
}
