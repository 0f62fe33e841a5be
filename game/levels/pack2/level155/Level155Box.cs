using Quorvik.Module;

namespace Tamsel;

/// <summary>The box with the tumblers, seen from near. A tap beside it puts it back.</summary>
public sealed class Level155Box : Unit
{
    /// <summary>The star comes after the five symbols of a tumbler.</summary>
    private const int StarSymbol = 5;

    public List<Level155BoxRoll> rolls = [];
    public List<int> answer = [];
    public SceneObject lockObj = null!;
    public SpriteRenderer sr = null!;
    public Sprite spriteOpen = null!;
    public SceneObject ocarina = null!;
    public Level155Drawer drawer = null!;
    public Star star = null!;

    public void Show()
    {
        PlaySound("Select2");
        Object.Active = true;
    }

    /// <summary>It stays while a tumbler turns or the lid opens, since hiding it would leave the input locked.</summary>
    public void Hide()
    {
        if (!level.disableInput)
        {
            PlaySound("Close");
            Object.Active = false;
        }
    }

    public override bool Detect()
    {
        Hide();
        return true;
    }

    public bool CheckComplete() => StartIf(answer.SequenceEqual(rolls.Select(roll => roll.id)), CoComplete());

    public bool CheckStarComplete() => StartIf(rolls.TrueForAll(roll => roll.id == StarSymbol), CoStarComplete());

    private bool StartIf(bool isSet, IEnumerator routine)
    {
        if (isSet)
        {
            StartRoutine(routine);
        }

        return isSet;
    }

    private IEnumerator CoComplete()
    {
        PlaySound("Solved2");
        yield return CoOpen(ocarina);
        drawer.SetComplete();
        level.SetInputState(true);
        Object.Active = false;
    }

    private IEnumerator CoStarComplete()
    {
        PlaySound("Solved");
        StopBGM();
        yield return CoOpen(star.Object);
        star.StartAction(0, null);
    }

    private IEnumerator CoOpen(SceneObject content)
    {
        level.SetInputState(false);
        yield return 0.7f;

        GameController.Instance.SoundAndVibration("OpenDoor", Vibration.Mode.Nope);
        (sr.Sprite, lockObj.Active, content.Active) = (spriteOpen, false, true);
        yield return 1f;
    }
}
