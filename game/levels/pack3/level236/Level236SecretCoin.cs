/*
 * Counts the taps on the cracked wall and writes the count to its copy too, so that tapping can go
 * on at either one.
 */
namespace Tamsel;

/// <summary>The cracked wall behind the rat's picture, which taps break open.</summary>
public sealed class Level236SecretCoin : Unit
{
    public Level236Controller controller = null!;

    /// <summary>Its copy in the other section.</summary>
    public Level236SecretCoin other = null!;
    public List<SceneObject> cracks = [];
    public SceneObject hole = null!;

    private const int tapStep = 2;

    private int tapCount;

    public override bool Detect()
    {
        if (!controller.IsFireRatPictureOpen)
        {
            return false;
        }

        if (tapCount < tapStep * cracks.Count)
        {
            other.tapCount = ++tapCount;
            UpdateView();
            other.UpdateView();
            SoundManager.Instance.PlaySE("Crack");
            PlayAnim("Crumble");
        }

        return base.Detect();
    }

    private void UpdateView()
    {
        for (int i = 0; i < cracks.Count; i++)
        {
            // Whole-number division gives the stage. With three cracks, tap 1 shows the first,
            // taps 2 and 3 the second, 4 and 5 the third, and tap 6 leaves only the hole.
            cracks[i].Active = tapCount / tapStep == i;
        }

        hole.Active = tapCount / tapStep >= cracks.Count;
    }
}
