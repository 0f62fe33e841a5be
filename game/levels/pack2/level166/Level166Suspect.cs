namespace Tamsel;

/// <summary>Somebody who might be the lich. When the sights have rested on him or he is touched, the level plays his answer.</summary>
public sealed class Level166Suspect : SceneComponent
{
    private const float LookTime = 0.4f;

    public Level166Controller spyglass = null!;
    public string answer = "";

    private float watched;

    protected override void FrameStep()
    {
        float before = watched;
        watched = spyglass.IsAimedAt(Transform) ? watched + World.FrameTime : 0;
        if ((before < LookTime && watched >= LookTime) || spyglass.IsPointedAt(Transform))
        {
            GameController.Instance.level.Announce(answer);
        }
    }
}
