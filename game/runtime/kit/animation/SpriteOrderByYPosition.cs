namespace Tamsel;

/// <summary>Puts a thing in front of others by how high it stands.</summary>
public sealed class SpriteOrderByYPosition : SceneComponent
{
    /// <summary>By how much its order grows with each unit of height. Below 0, lower things are nearer.</summary>
    public int Val;

    /// <summary>Called when it has been moved.</summary>
    public void UpdateOrder() => GameController.Instance.SortSprites(Object, (int)(Transform.LocalPosition.Y * Val));

    protected override void StartStep() => UpdateOrder();
}
