namespace Tamsel;

/// <summary>A greeting that is frozen in the air. Fire on its way through makes it drip, and it freezes again.</summary>
public sealed class Level184Hello : SceneComponent
{
    protected override void FrameStep()
    {
        ClipPlayer player = Get<ClipPlayer>()!;
        if (player.Playing == "Default" && World.FindAll<Fireball>().Any(fire => Get<BoxCollider>()!.Bounds.Contains(fire.Transform.Position)))
        {
            player.Play("Drip");
        }
    }
}
