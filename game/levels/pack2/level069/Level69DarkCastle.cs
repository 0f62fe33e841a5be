namespace Tamsel;

/// <summary>Dalua's folded castle. A finger that moves up or down on it changes its warp, and letting go where there is hardly any wins.</summary>
public sealed class Level69DarkCastle : DragAndDropUnit
{
    private const float completeStrength = 0.3f;
    private const int Creases = 11;

    public Level69Dalua dalua = null!;

    /// <summary>Plays "Upright" whenever letting go would win, "Crooked" when he lets go elsewhere, and "Complete".</summary>
    public SimpleAnimationController story = null!;

    /// <summary>Its share of its true size, and its local y, at full warp.</summary>
    public float startScale = 0.8f;
    public float startY = 0.76f;

    /// <summary>Its warp; the scene says how it begins.</summary>
    public float currentStrength;
    public float maxStrength = 300;
    public float minStrength = -300;

    /// <summary>The warp that one unit of the finger's way adds.</summary>
    public float dragRatio = 1;

    /// <summary>At full warp: the share of its height that is left, and how far its creases stick out.</summary>
    public float foldedHeight = 0.28f;
    public float pleatWidth = 0.35f;

    /// <summary>The glow of its gate, and its scale at full warp and without any.</summary>
    public Transform gateLight = null!;
    public Vector2 maskRadiusRange = new(0.1f, 0.5f);

    private MeshRenderer mat = null!;
    private Vector3 targetScale;
    private float targetY;
    private Vector3 lastPoint;
    private bool isPlayVoice;

    /// <summary>How far one finger is above the other, while there are two.</summary>
    private float? lastSpread;

    /// <summary>1 without any warp, 0 at full warp.</summary>
    private float Calm => Math.Clamp(1 - (MathF.Abs(currentStrength) / maxStrength), 0, 1);

    private bool IsUpright => MathF.Abs(currentStrength) <= completeStrength;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        (lastPoint, lastSpread) = (point, null);
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        bool wasUpright = IsUpright;
        currentStrength += Pull(point) * dragRatio;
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
        (targetScale, targetY) = (Transform.LocalScale, Transform.LocalPosition.Y);
        UpdateScale();
        UpdateMaterial();
    }

    /// <summary>How far it has been pulled up since the last step. Two fingers pull it by parting, whichever of them moves.</summary>
    private float Pull(Vector3 point)
    {
        InputManager input = InputManager.Instance;
        float? spread = input.IsMultiTouch ? MathF.Abs(point.Y - input.ToWorldPoint(input.SecondTouchPosition).Y) : null;
        float pull = (spread, lastSpread) is (null, null) ? point.Y - lastPoint.Y : (spread - lastSpread) ?? 0;
        (lastPoint, lastSpread) = (point, spread);
        return pull;
    }

    private void UpdateScale()
    {
        Transform.LocalScale = float.Lerp(startScale, 1, Calm) * targetScale;
        Transform.LocalPosition = Transform.LocalPosition with { Y = float.Lerp(startY, targetY, Calm) };
    }

    private void UpdateMaterial()
    {
        currentStrength = Math.Clamp(currentStrength, minStrength, maxStrength);
        dalua.UpdateView(Calm);
        gateLight.LocalScale = new Vector3(float.Lerp(maskRadiusRange.X, maskRadiusRange.Y, Calm));
        Fold(currentStrength / maxStrength);
    }

    /// <summary>Pleats its picture like a paper lantern. A shader of this size would be too slow without a graphics card.</summary>
    /// <param name="warp">From -1 to 1; the sign tells to which side it sags.</param>
    private void Fold(float warp)
    {
        Box frame = mat.Sprite!.Bounds;
        mat.Vertices.Clear();
        mat.Texels.Clear();
        mat.Triangles.Clear();
        for (int i = 0; warp != 0 && i < 2 * (Creases + 1); i++)
        {
            int crease = i / 2;
            Vector2 texel = new(i % 2 == 0 ? frame.Min.X : frame.Max.X, float.Lerp(frame.Min.Y, frame.Max.Y, (float)crease / Creases));
            float sideways = warp * (crease % 2 == 0 ? pleatWidth : -pleatWidth);
            mat.Texels.Add(texel);
            mat.Vertices.Add(new Vector2(texel.X + sideways, texel.Y * float.Lerp(1, foldedHeight, MathF.Abs(warp))));
            if (i >= 2)
            {
                mat.Triangles.AddRange(i - 2, i - 1, i);
            }
        }
    }
}
