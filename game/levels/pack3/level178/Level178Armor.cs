namespace Tamsel;

/// <summary>A falling piece of armour, which is gone once it is below the picture.</summary>
public sealed class Level178Armor : SceneComponent
{
    public float vanishY;

    protected override void FrameStep()
    {
        if (Transform.Position.Y < vanishY)
        {
            Object.Destroy();
        }
    }
}
