/*
 * Opens and closes the close-up of the map, and brings in its second half once that is found.
 */
namespace Tamsel;

/// <summary>The desk. A tap shows the map that lies on it.</summary>
public sealed class Level182Desk : Unit
{
    public SceneObject map = null!;
    public Level182Map secondMap = null!;
    public SceneObject secondMapOnDesk = null!;

    public override bool Detect()
    {
        map.Active = true;
        SoundManager.Instance.PlaySE("OpenDoor");
        level.Announce(secondMap.IsActive ? "Default" : "Missing");
        return base.Detect();
    }

    public void HideMap()
    {
        if (!level.disableInput && !level.IsDragging)
        {
            map.Active = false;
            SoundManager.Instance.PlaySE("Close");
        }
    }

    /// <summary>
    /// IsActive is set along with the visible objects because Detect picks its announcement by it
    /// and the halves refuse to join without it.
    /// </summary>
    public void ShowSecondMap() => secondMap.Object.Active = secondMap.IsActive = secondMapOnDesk.Active = true;
}
