namespace Tamsel;

/// <summary>The big cloud. A finger tears a piece off it and carries that away: at once if the cloud is touched, after a pull if it is dragged.</summary>
public sealed class Level66Cloud : Unit
{
    private const float detectDistance = 2;
    private const int MaxCloudCount = 20;

    public Level66CutCloud cutCloudTemplate = null!;

    private Vector3 dragStartPoint;
    private int numCloud;

    public override bool Detect()
    {
        if (numCloud > MaxCloudCount)
        {
            PlayAnim("Bald");
            return false;
        }

        numCloud++;
        Tear();
        return true;
    }

    public override void StartDrag(Vector3 point, Vector3 offset) => dragStartPoint = point;

    /// <summary>The piece takes over the drag, which must therefore not end here.</summary>
    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        if (Vector3.Distance(point, dragStartPoint) >= detectDistance)
        {
            Tear();
        }

        return false;
    }

    private void Tear()
    {
        Level66CutCloud cutCloud = cutCloudTemplate.Object.Clone().Get<Level66CutCloud>()!;
        cutCloud.Object.Active = true;
        cutCloud.Init(level);
        cutCloud.ForceStartDrag();
        PlayAnim("Plucked");
    }
}
