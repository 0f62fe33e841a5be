namespace Tamsel;

/// <summary>A dull orb that shines a little more each time the finger crosses an edge of its box.</summary>
public sealed class Level209Orb : SceneComponent
{
    /// <summary>Shown when it is finished.</summary>
    public SceneObject effect = null!;

    /// <summary>The shining picture, which comes through the dull one.</summary>
    public SpriteRenderer sprite = null!;

    /// <summary>The haze over both, which goes with the last rub: until then nobody takes it for clean.</summary>
    public SceneObject film = null!;
    public BoxCollider col = null!;
    public int maxRubCount = 10;

    private bool isHoverTouch;
    private int rubCount;

    public bool IsFinished { get; private set; }

    public void StartDrag(Vector3 point) => isHoverTouch = col.Bounds.Contains(point);

    /// <summary>Returns whether this move has rubbed it.</summary>
    public bool UpdateDrag(Vector3 point)
    {
        if (IsFinished || col.Bounds.Contains(point) == isHoverTouch)
        {
            return false;
        }

        isHoverTouch = !isHoverTouch;
        rubCount++;
        UpdateView();
        Get<ClipPlayer>()?.PlayIfAny("Rubbed");
        return true;
    }

    protected override void StartStep() => UpdateView();

    private void UpdateView()
    {
        SetOpacity(Math.Clamp((float)rubCount / maxRubCount, 0, 1));
        if (rubCount >= maxRubCount)
        {
            effect.Active = IsFinished = true;
            film.Active = false;
        }
    }

    private void SetOpacity(float value) => sprite["_MixOpacity"] = value;
}
