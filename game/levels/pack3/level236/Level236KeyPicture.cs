namespace Tamsel;

/// <summary>A picture with a key under its ice.</summary>
public sealed class Level236KeyPicture : SceneComponent
{
    public Level236Controller controller = null!;
    public BoxCollider col = null!;
    public SceneObject key = null!;

    /// <summary>The ice.</summary>
    public SpriteRenderer sprite = null!;

    /// <summary>Rises while the ice melts, since the king himself hides the picture then.</summary>
    public SceneObject steam = null!;

    /// <summary>The seconds of flame that melt it.</summary>
    public float time = 3;

    private const float SteamLingers = 0.5f;

    private float steamLeft;

    /// <summary>How much of the ice is left, from 1 to 0.</summary>
    public float v { get; private set; } = 1;

    public void SetMaterialVal(float val) => sprite["_MixOpacity"] = v = val;

    public void OnFire()
    {
        if (v > 0)
        {
            steamLeft = SteamLingers;
        }

        controller.SetIcePictureMat(Math.Clamp(v - (World.FrameTime / time), 0, 1));
    }

    protected override void FrameStep()
    {
        steamLeft -= World.FrameTime;
        steam.Active = steamLeft > 0;
    }
}
