namespace Tamsel;

/// <summary>The torch that the light spell needs. A burning arrow lights it, but only while Dalua is in the air.</summary>
public sealed class Level71RedTorch : SceneComponent
{
    /// <summary>Its flame.</summary>
    public SceneObject frame = null!;
    public LineSnapPoint snapPoint = null!;
    public Level71Dalua dalua = null!;

    public bool isFire { get; private set; }

    protected override void TriggerEnterStep(Collider other)
    {
        if (!isFire && dalua.IsFloating && other.Get<Level71Arrow>() is { IsFire: true } arrow)
        {
            isFire = frame.Active = snapPoint.IsActive = true;
            arrow.Object.Destroy();
            GameController.Instance.VibrationPop();
            SoundManager.Instance.PlaySE("Solved2");
        }
    }
}
