using Quorvik.Module;

namespace Tamsel;

/// <summary>A patch of the quilt, which a tap marks for the scissors.</summary>
public sealed class Level126Tile : SceneComponent
{
    /// <summary>The half to which it belongs: 0 or 1. Any other patch does not count.</summary>
    public int group;

    public BoxCollider col = null!;

    /// <summary>The chalk mark.</summary>
    public SceneObject selecter = null!;

    public bool IsSelected { get; private set; }

    public void Select()
    {
        selecter.Active = IsSelected = !IsSelected;
        SoundManager.Instance.PlaySE(IsSelected ? "Select2" : "Select3");
    }
}
