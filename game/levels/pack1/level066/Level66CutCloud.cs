namespace Tamsel;

/// <summary>A piece of cloud. It stays where it is put, and on the egg it takes the colour of its warmth.</summary>
public sealed class Level66CutCloud : DragAndDropUnit
{
    public Level66Egg egg = null!;
    public SpriteRenderer sr = null!;

    /// <summary>The big cloud. What is put down on its face falls off.</summary>
    public Level66Cloud cloud = null!;

    /// <summary>Its colours from cold to warm.</summary>
    public Gradient gradient = null!;

    private Color targetColor = Color.White;
    private bool isVanishing;

    public void SetWarmth(float share) => targetColor = gradient.At(share);

    public void Vanish() => StartRoutine(CoVanish());

    public override void EndDrag()
    {
        IsDragging = false;
        if (egg.col.Bounds.Contains(Transform.Position))
        {
            egg.SetCloud(this);
        }
        else
        {
            egg.RemoveCloud(this);
        }

        if (IsIntersects(cloud.col!))
        {
            StartRoutine(CoFall());
        }
    }

    protected override void EnableStep() => StartRoutine(CoShow());

    protected override void FrameStep()
    {
        if (!isVanishing)
        {
            sr.Color = Color.Lerp(sr.Color, targetColor, 0.1f);
        }
    }

    private IEnumerator CoShow()
    {
        PlaySound("Capped");
        return GameController.Instance.CoTimeAction(0.2f, t => Transform.LocalScale = new Vector3(float.Lerp(3, 1.5f, MathF.Min(t, 1))));
    }

    private IEnumerator CoFall()
    {
        float bottom = cloud.col!.Bounds.Min.Y - col!.Bounds.Extents.Y;
        IEnumerator fall = GameController.Instance.CoMove(Transform, Transform.Position with { Y = bottom }, 0.3f);
        while (!IsDragging && fall.MoveNext())
        {
            yield return null;
        }
    }

    private IEnumerator CoVanish()
    {
        isVanishing = true;
        yield return GameController.Instance.CoTimeAction(1, t => sr.Color = sr.Color with { A = MathF.Max(1 - t, 0) });
        Object.Active = false;
    }
}
