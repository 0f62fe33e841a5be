namespace Tamsel;

/// <summary>Trembles again and again around the middle of its parent, wherever that goes.</summary>
public sealed class Shaker : Restless
{
    /// <summary>How far it moves to each side.</summary>
    public float vlen = 0.05f;
    public Vector2 restInterval = new(0.2f, 1);

    protected override Vector2 RestInterval => restInterval;

    public void SetShakeLen(float len) => vlen = len;

    protected override void Tremble() => Transform.LocalPosition = ShakeController.Tremble(vlen);
}
