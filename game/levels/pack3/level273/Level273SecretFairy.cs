/*
 * Counts taps on the rock and shows one crack at a time until the last stage hides them all and
 * frees the fairy.
 */
namespace Tamsel;

/// <summary>A rock that cracks further with every second tap, and lets the fairy out in the end.</summary>
public sealed class Level273SecretFairy : Unit
{
    public List<SceneObject> cracks = [];
    public SceneObject fairy = null!;

    private const int tapStep = 2;

    public int tapCount { get; private set; }

    public override bool Detect()
    {
        if (tapCount < tapStep * cracks.Count)
        {
            // Integer division: with three cracks, tap 1 gives stage 0, taps 2 and 3 stage 1, and
            // tap 6 stage 3, which matches no crack.
            int stage = ++tapCount / tapStep;
            for (int i = 0; i < cracks.Count; i++)
            {
                cracks[i].Active = i == stage;
            }

            PlaySound("Crack");
            PlayAnim(stage < cracks.Count ? "Knock" : "Split");
            if (stage == cracks.Count)
            {
                if (!User.Instance.IsFairy(level.data.level))
                {
                    PlaySound("Solved");
                }

                fairy.Active = IsInactive = true;
            }
        }

        return base.Detect();
    }
}
