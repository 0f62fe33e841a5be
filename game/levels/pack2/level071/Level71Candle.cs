namespace Tamsel;

/// <summary>A small flame on the stage. An arrow flies through it, but it ducks and is too weak to set the arrow alight.</summary>
public sealed class Level71Candle : SceneComponent
{
    protected override void TriggerEnterStep(Collider other)
    {
        if (other.Get<Level71Arrow>() is { IsFire: false } arrow)
        {
            arrow.Singe();
            SoundManager.Instance.PlaySE("Cancel");
        }
    }
}
