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

    /// <summary>A drag that only cuts a corner leaves the patch alone.</summary>
    public bool IsNearMiddle(Vector3 point) => Vector3.Distance(col.Bounds.Center, point with { Z = col.Bounds.Center.Z }) < col.Bounds.Extents.X * 0.8f;

    public void Select()
    {
        selecter.Active = IsSelected = !IsSelected;
        SoundManager.Instance.PlaySE(IsSelected ? "Select2" : "Select3");
    }
}
