namespace Tamsel;

/// <summary>A floor of the jump game. It lies on the object that has the collider.</summary>
public sealed class JumpGamePlatform : SceneComponent
{
    public const int Moving = 1;
    public const int Goal = 2;

    /// <summary>0 for a plain floor, <see cref="Moving"/> or <see cref="Goal"/>.</summary>
    public int type;

    /// <summary>What moves it. It waits while it carries the hero.</summary>
    public PatrolCharacter? pc;

    protected override string? Mistake => type == Moving && pc is null ? $"{Object} moves, and so needs pc" : null;

    public void OnPlayer() => Hold(true);

    public void OffPlayer() => Hold(false);

    private void Hold(bool isHeld)
    {
        if (type == Moving)
        {
            pc!.IsPausing = isHeld;
        }
    }
}
