/*
 * Swaps two figures that point at each other through other, so that showing one goes with hiding
 * the other. Level102Monkey calls SetMonkey on the empty-handed one, which brings up its partner
 * with a bow. When that partner shoots, OnShoot starts CoShoot, and half a second later
 * RemoveMonkey brings the first back without a bow.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>One of the archer's two figures, which take turns: empty-handed, or with the monkey on the bow.</summary>
public sealed class Level102Archer : Unit
{
    public bool IsMonkey;
    public Level102Archer other = null!;
    public BowController bowController = null!;
    public SimpleAnimationController anim = null!;

    public void Show(bool showBow)
    {
        bowController.Object.Active = showBow;
        Object.Active = true;
    }

    public void Hide()
    {
        bowController.Object.Active = false;
        Object.Active = false;
    }

    public void SetMonkey()
    {
        other.Show(true);
        Hide();
        GameController.Instance.SoundAndVibration("Select2", Vibration.Mode.Pop);
    }

    public void RemoveMonkey()
    {
        other.Show(false);
        Hide();
    }

    public void OnShoot()
    {
        if (IsMonkey)
        {
            bowController.IsInactive = true; // there is only one monkey, however quick the next pull
            GameController.Instance.SoundAndVibration("SmallBomb", Vibration.Mode.Pop);
        }
        else
        {
            PlaySound("Bound");
        }

        StartRoutine(CoShoot());
    }

    protected override void StartStep()
    {
        base.StartStep();
        bowController.onShootCallback = OnShoot;
    }

    private IEnumerator CoShoot()
    {
        yield return 0.5f;
        // If the player has begun another pull within the half second, the default pose would
        // break into it, so the animation is left alone.
        if (!bowController.IsDragging)
        {
            anim.PlayDefault();
        }

        if (IsMonkey)
        {
            RemoveMonkey();
        }
    }
}
