using Quorvik.Module;

namespace Tamsel;

/// <summary>Stands beside the <see cref="HeaderCopy"/>, and lays a gem that can be dragged exactly where the header has its own.</summary>
public sealed class Level246Canvas : SceneComponent
{
    /// <summary>The hidden gem of the copy.</summary>
    public Transform GemPosition = null!;
    public MansionDragGem Gem = null!;

    private bool isInit;

    /// <summary>The copy has its place in the world only when everything has started and it has dropped in.</summary>
    protected override void FrameStep()
    {
        if (!isInit)
        {
            isInit = Get<ClipPlayer>()!.Progress >= 1;
            Gem.SetPosition(GemPosition.Position with { Z = 0 });
            Gem.Transform.LocalScale = new Vector3(World.Camera.Get<OrthoCameraAspectFitter>()?.OrthoScale ?? 1);
        }
    }
}
