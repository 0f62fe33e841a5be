namespace Tamsel;

/// <summary>A mark for a right answer, which grows when it is shown.</summary>
public sealed class CorrectMark : SceneComponent
{
    /// <summary>How many seconds it grows, and how many times as large it becomes.</summary>
    public float time;
    public float targetScale = 1;

    public void Show()
    {
        Object.Active = true;
        StartRoutine(CoUpdate());
    }

    private IEnumerator CoUpdate()
    {
        Vector3 startScale = Transform.LocalScale;
        for (float elapsed = 0; elapsed < time;)
        {
            elapsed += World.FrameTime;
            Transform.LocalScale = Vector3.Lerp(startScale, startScale * targetScale, Math.Clamp(elapsed / time, 0, 1));
            yield return null;
        }
    }
}
