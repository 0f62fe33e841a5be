namespace Tamsel;

/// <summary>Trembles again and again around the place where it stood at first.</summary>
public sealed class ObjectShakeHandler : Restless
{
    /// <summary>How far it moves to each side.</summary>
    public float shakeLen = 0.05f;

    private Vector3 defaultPos;

    protected override Vector2 RestInterval => shakeInterval;

    protected override void StartStep() => defaultPos = Transform.Position;

    protected override void Tremble() => Transform.Position = defaultPos + ShakeController.Tremble(shakeLen);
}
