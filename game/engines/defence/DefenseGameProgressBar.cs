namespace Tamsel;

/// <summary>Shows how many of the enemies have arrived, and about when the star will.</summary>
public sealed class DefenseGameProgressBar : SceneComponent
{
    public SceneObject fill = null!;

    /// <summary>Is anchored to the middle of the bar.</summary>
    public SceneObject arrow = null!;

    /// <summary>Is anchored to the left end of the bar.</summary>
    public SceneObject starBalloon = null!;

    private float max;

    private float gaugeWidth => fill.Transform.Area.Size.X;

    public void Init(float val, float max)
    {
        this.max = max;
        SetVal(val);
    }

    public void SetVal(float val)
    {
        float share = Math.Clamp(val / max, 0, 1);
        fill.Transform.LocalScale = new Vector3(share, 1, 1);
        arrow.Transform.LocalPosition = arrow.Transform.LocalPosition with { X = (share - 0.5f) * gaugeWidth };
    }

    public void ShowStarBalloon(int turn, int maxTurn)
    {
        starBalloon.Active = true;
        starBalloon.Transform.LocalPosition = starBalloon.Transform.LocalPosition with { X = gaugeWidth * turn / maxTurn };
    }
}
