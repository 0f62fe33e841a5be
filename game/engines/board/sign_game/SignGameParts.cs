namespace Tamsel;

/// <summary>One stroke of a <see cref="SignGameAnswer"/>. Its object has a box and a pale picture, which the sign tints.</summary>
public sealed class SignGameParts : SceneComponent
{
    /// <summary>Whether it belongs to the solution.</summary>
    public bool IsAnswer;

    public BoxCollider col => field ??= Get<BoxCollider>()!;

    public SpriteRenderer sr => field ??= Get<SpriteRenderer>()!;

    public bool IsOn { get; private set; }

    public void Toggle(SignGameAnswer answer)
    {
        UpdateView(!IsOn, answer);
        SoundManager.Instance.PlaySE(IsOn ? "Switch" : "Cancel");
    }

    public void UpdateView(bool on, SignGameAnswer answer) => (IsOn, sr.Color) = (on, on ? answer.onColor : answer.offColor);
}
