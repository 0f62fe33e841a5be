namespace Tamsel;

/// <summary>One ring of a <see cref="RingPuzzle"/>, on the object of its picture.</summary>
public sealed class RingPuzzleRing : SceneComponent
{
    /// <summary>The degrees on which it settles, a multiple of 30 below 360. A scene gives those of the start.</summary>
    public int CurrentRot;

    /// <summary>Its picture when the puzzle is solved.</summary>
    public Sprite spriteOn = null!;

    private const int step = 30;

    private float rot;

    public void Rotate(float angle)
    {
        rot = (((rot + angle) % 360) + 360) % 360;
        CurrentRot = (int)MathF.Round(rot / step) * step % 360;
        Show();
    }

    public void FixRotate()
    {
        rot = CurrentRot;
        Show();
    }

    public void Complete() => Get<SpriteRenderer>()!.Sprite = spriteOn;

    protected override void StartStep() => FixRotate();

    private void Show() => Transform.LocalAngles = new Vector3(0, 0, rot);
}
