namespace Tamsel;

/// <summary>The darkness that throbs around the gate.</summary>
public sealed class FinalGateDarkness : SceneComponent
{
    /// <summary>Its least and its greatest alpha.</summary>
    public Vector2 strengthRange;

    /// <summary>The seconds from the weakest to the strongest.</summary>
    public float animTime = 1;

    protected override void StartStep()
    {
        SpriteRenderer sr = Get<SpriteRenderer>()!;
        StartRoutine(GameController.Instance.CoBoundAction(2 * animTime, a =>
            sr.Color = sr.Color with { A = float.Lerp(strengthRange.X, strengthRange.Y, a) }));
    }
}
