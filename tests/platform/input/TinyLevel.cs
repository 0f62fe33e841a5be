using System.Numerics;
using Platform.Input;
using Platform.Scene;

namespace Tests;

/// <summary>Touching the door wins it, the pit loses it, and the star is there only when it was asked for.</summary>
public sealed class TinyLevel : SceneComponent, IPlayable
{
    public SceneObject? Door;
    public SceneObject? Pit;
    public SceneObject? Star;

    /// <summary>The seconds before it takes touches.</summary>
    public float Overture;

    public bool TakesInput => World.Time > Overture;

    public Outcome Outcome { get; private set; }

    private bool IsBright => World.Time > 2;

    public void HideStar() => Star!.Active = true;

    protected override void FrameStep()
    {
        foreach (Touch touch in World.Device.Touches)
        {
            if (touch.Phase == TouchPhase.Began && TakesInput)
            {
                Vector3 point = World.Camera.ScreenToWorld(touch.Position);
                bool IsHit(SceneObject? thing) => thing is { Active: true } && Vector3.Distance(thing.Transform.Position, point) < 0.5f;
                Outcome = IsHit(Door) ? Outcome.Won : IsHit(Pit) ? Outcome.Lost : IsHit(Star) ? Outcome.Star : Outcome;
            }
        }
    }
}
