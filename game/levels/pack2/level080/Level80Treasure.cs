namespace Tamsel;

/// <summary>The locked chest. Its opening wins the level.</summary>
public sealed class Level80Treasure : DragAndDropUnit
{
    public SimpleAnimationController anim = null!;

    /// <summary>Covers the rim from which the contents rise.</summary>
    public SceneObject mask = null!;
    public SceneObject lockObj = null!;

    public void Open()
    {
        lockObj.Active = false;
        mask.Active = true;
        anim.PlayAnim("Open", LevelComplete);
    }
}
