namespace Tamsel;

/// <summary>Weighs what stands on a surface. It looks up from both ends and from the middle, so of a stack only the lowest thing counts.</summary>
public sealed class WeightObjectChecker : SceneComponent
{
    /// <summary>The surface.</summary>
    public BoxCollider col = null!;

    /// <summary>How far inside the surface's sides and below its top the rays begin.</summary>
    public float rayOffsetX = 0.05f;
    public float rayOffsetY = 0.05f;
    public float rayLength = 1;

    /// <summary>What the last check has found.</summary>
    public List<WeightObject> weightObjects { get; } = [];

    /// <summary>Returns the weight of all that stands on it.</summary>
    public int CheckObject()
    {
        weightObjects.Clear();
        Bounds surface = col.Bounds;
        int total = 0;
        foreach (float x in (ReadOnlySpan<float>)[surface.Min.X + rayOffsetX, Transform.Position.X, surface.Max.X - rayOffsetX])
        {
            RayHit? hit = World.Ray(new Vector3(x, surface.Max.Y - rayOffsetY, 0), Vector2.UnitY, rayLength, "Unit");
            if (hit?.Collider.Get<WeightObject>() is { IsWeightActive: true } found && !weightObjects.Contains(found))
            {
                weightObjects.Add(found);
                total += found.weight;
            }
        }

        return total;
    }

    protected override void FrameStep() => CheckObject();
}
