namespace Tamsel;

/// <summary>Dalua's folded castle. A finger that moves up or down on it changes its warp, and letting go where there is hardly any wins.</summary>
public sealed class Level69DarkCastle : DragAndDropUnit
{
    private const float completeStrength = 0.3f;

    public Level69Dalua dalua = null!;

    /// <summary>Plays "Upright" whenever letting go would win, "Crooked" when he lets go elsewhere, and "Complete".</summary>
    public SimpleAnimationController story = null!;

    /// <summary>Its share of its true size, and its local y, at full warp.</summary>
    public float startScale = 0.8f;
    public float startY = 0.76f;
    public float maxStrength = 300;
    public float minStrength = -300;

    /// <summary>The warp that one unit of the finger's way adds.</summary>
    public float dragRatio = 1;

    /// <summary>How far the light of its gate reaches, at full warp and without any.</summary>
    public Vector2 maskRadiusRange = new(0.1f, 0.5f);

    private MeshRenderer mat = null!;
    private Vector3 targetScale;
    private float targetY;
    private Vector3 lastPoint;
    private float currentStrength;
    private bool isPlayVoice;

    /// <summary>1 without any warp, 0 at full warp.</summary>
    private float Calm => Math.Clamp(1 - (MathF.Abs(currentStrength) / maxStrength), 0, 1);

    private bool IsUpright => MathF.Abs(currentStrength) <= completeStrength;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        lastPoint = point;
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        bool wasUpright = IsUpright;
        currentStrength += (point.Y - lastPoint.Y) * dragRatio;
        lastPoint = point;
        UpdateMaterial();
        UpdateScale();
        if (IsUpright && !wasUpright)
        {
            story.PlayAnim("Upright", null);
        }

        if (!isPlayVoice)
        {
            isPlayVoice = true;
            PlaySound("Dalua");
        }

        return false;
    }

    public override void EndDrag()
    {
        IsDragging = false;
        if (!IsUpright)
        {
            story.PlayAnim("Crooked", null);
            return;
        }

        PlaySound("Shock");
        currentStrength = 0;
        UpdateMaterial();
        UpdateScale();
        story.PlayAnim("Complete", LevelComplete, isHandleInputState: true);
    }

    protected override void CreateStep()
    {
        base.CreateStep();
        mat = Get<MeshRenderer>()!;
        (targetScale, targetY, currentStrength) = (Transform.LocalScale, Transform.LocalPosition.Y, mat["_Strength"]);
        UpdateScale();
        UpdateMaterial();
    }

    private void UpdateScale()
    {
        Transform.LocalScale = float.Lerp(startScale, 1, Calm) * targetScale;
        Transform.LocalPosition = Transform.LocalPosition with { Y = float.Lerp(startY, targetY, Calm) };
    }

    private void UpdateMaterial()
    {
        mat["_Strength"] = currentStrength = Math.Clamp(currentStrength, minStrength, maxStrength);
        dalua.UpdateView(Calm);
        mat["_MaskRadius"] = float.Lerp(maskRadiusRange.X, maskRadiusRange.Y, Calm);
    }
}
