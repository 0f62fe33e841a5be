namespace Tamsel;

/// <summary>Sets the drawing order of its object from its local y.</summary>
public sealed class SpriteOrderByYPosition : SceneComponent
{
    /// <summary>The order for each unit of height. With a negative value, lower objects are in front.</summary>
    public int Val;

    /// <summary>Scripts call it after they have moved the object.</summary>
    public void UpdateOrder() => GameController.Instance.SortSprites(Object, (int)(Transform.LocalPosition.Y * Val));

    protected override void StartStep() => UpdateOrder();
}
