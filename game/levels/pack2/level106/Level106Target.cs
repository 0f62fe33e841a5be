using Platform.Sounds;

namespace Tamsel;

/// <summary>A creature in the dark, which is seen only in the light until that has come near all its eyes. It answers with its state "Seen".</summary>
public sealed class Level106Target : SceneComponent
{
    private const float HiddenOpacity = 0.5f;
    private const float FadeTime = 2;

    /// <summary>They are shown when it is revealed.</summary>
    public List<SceneObject> eyes = [];
    public Sound sound = null!;

    /// <summary>Its eyes as they glow in the dark, until it is revealed.</summary>
    public SceneObject glow = null!;

    private List<SpriteRenderer> pictures = [];

    public bool IsOpen { get; private set; }

    /// <summary>Whether it has faded in completely.</summary>
    public bool IsShowEnd { get; private set; }

    public bool CheckOpen(Vector3 point, float range)
    {
        foreach (SceneObject eye in eyes)
        {
            if (Vector3.Distance(eye.Transform.Position, point) > range)
            {
                return false;
            }
        }

        return !IsOpen;
    }

    public void Open()
    {
        pictures.ForEach(picture => picture.Mask = MaskMode.None);
        eyes.ForEach(eye => eye.Active = true);
        (IsOpen, glow.Active) = (true, false);
        Get<ClipPlayer>()!.Play("Seen");
        StartRoutine(CoOpen());
    }

    protected override void StartStep()
    {
        pictures = Object.GetAllBelow<SpriteRenderer>(hiddenToo: true);
        pictures.ForEach(picture => picture.Mask = MaskMode.Inside);
        SetOpacity(HiddenOpacity);
    }

    private IEnumerator CoOpen()
    {
        SoundManager.Instance.PlaySE(sound);
        yield return GameController.Instance.CoTimeAction(FadeTime, t => SetOpacity(float.Lerp(HiddenOpacity, 1, t)));
        SetOpacity(1);
        IsShowEnd = true;
    }

    private void SetOpacity(float opacity)
    {
        foreach (SpriteRenderer picture in pictures)
        {
            picture["_MixOpacity"] = opacity;
        }
    }
}
