namespace Tamsel;

/// <summary>A picture with a key under its ice.</summary>
public sealed class Level236KeyPicture : SceneComponent
{
    public Level236Controller controller = null!;
    public BoxCollider col = null!;
    public SceneObject key = null!;

    /// <summary>The ice.</summary>
    public SpriteRenderer sprite = null!;

    /// <summary>The seconds of flame that melt it.</summary>
    public float time = 3;

    /// <summary>How much of the ice is left, from 1 to 0.</summary>
    public float v { get; private set; } = 1;

    public void SetMaterialVal(float val) => sprite["_MixOpacity"] = v = val;

    public void OnFire() => controller.SetIcePictureMat(Math.Clamp(v - (World.FrameTime / time), 0, 1));
}
