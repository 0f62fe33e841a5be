namespace Tamsel;

/// <summary>The balloon that tells why a pour was refused: two drops, and a cross between them.</summary>
public sealed class ColorSortNGPanel : SceneComponent
{
    public SpriteRenderer color1 = null!;
    public SpriteRenderer color2 = null!;
    public SceneObject ngIcon = null!;

    private const float ShowTime = 0.8f;

    public void Show(Color c1, Color c2)
    {
        Object.Active = true;
        StopAllRoutines();
        (color1.Color, color2.Color) = (c1, c2);
        StartRoutine(CoShow());
    }

    private IEnumerator CoShow()
    {
        yield return GameController.Instance.CoTimeAction(ShowTime, share => ngIcon.Transform.LocalScale = new Vector3(float.Lerp(1, 1.5f, share)));
        Object.Active = false;
    }
}
