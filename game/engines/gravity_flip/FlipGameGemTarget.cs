using Quorvik.Module;

namespace Tamsel;

/// <summary>A door or a bed of spikes on one side of the room. With all of its gems, what its <see cref="NoiseDead"/> names dissolves: the door
/// lets heroes out, and the spikes are gone. Spikes without gems stay for good. A shut door plays "Shake" for a hero who tries it.</summary>
public sealed class FlipGameGemTarget : FlipGameTarget
{
    public List<FlipGameGem> gems = [];

    /// <summary>One picture for each of the gems, shown when that is taken.</summary>
    public List<SceneObject> myGems = [];

    /// <summary>Whether it is on the ceiling.</summary>
    public bool IsFlip;

    public TouchScrollController touchScrollController = null!;
    public FlipGameController controller = null!;
    public Type type;

    /// <summary>A second door that opens with this one, so that no hero can leave while the other still needs him.</summary>
    public FlipGameGemTarget? twin;

    private const float OpenTime = 1;

    public enum Type
    {
        Door,
        Spike,
    }

    public bool IsOpened { get; private set; }

    protected override string? Mistake => gems.Count == myGems.Count ? null : $"{Object} needs one picture for each gem";

    public void UpdateGems()
    {
        for (int i = 0; i < gems.Count; i++)
        {
            myGems[i].Active = gems[i].IsGet;
        }
    }

    public void GetGem(FlipGameUnit unit) => StartRoutine(CoGetGem(unit));

    /// <summary>Opens if all gems are taken. Returns whether it has opened just now.</summary>
    public bool CheckCompleteGems()
    {
        if (IsOpened || !gems.TrueForAll(gem => gem.IsGet))
        {
            return false;
        }

        IsOpened = true;
        Get<NoiseDead>()!.Dead(OpenTime, 0, isSetInactive: false);
        twin?.CheckCompleteGems();
        return true;
    }

    protected override void StartStep()
    {
        gems.ForEach(gem => gem.Init(this));
        UpdateGems();
    }

    protected override void TriggerEnterStep(Collider other)
    {
        if (type == Type.Door && !IsOpened && FlipGameUnit.On(IsFlip, other) is not null)
        {
            Get<ClipPlayer>()?.PlayIfAny("Shake");
        }
    }

    protected override void TriggerStayStep(Collider other)
    {
        if (FlipGameUnit.On(IsFlip, other) is not { } unit)
        {
            return;
        }

        if (type == Type.Door && IsOpened && !GameController.Instance.level.disableInput && !unit.IsFalling)
        {
            Enter(unit);
        }
        else if (type == Type.Spike && !IsOpened)
        {
            GameController.Instance.SoundAndVibration("Hit", Vibration.Mode.Nope);
            unit.Dead();
        }
    }

    /// <summary>Shows what the gem does, and comes back to the hero. While the view moves the input is locked: it would fling a hero who is held.
    /// Of several gems at once only the last one comes back.</summary>
    private IEnumerator CoGetGem(FlipGameUnit unit)
    {
        GameController game = GameController.Instance;
        (CameraScrollController view, Transform eye) = (touchScrollController.cameraScrollController, touchScrollController.scrollTarget);
        controller.ShownGems++;
        if (view.AdjustPosition(Transform.Position).X != view.CurrentPosition.X)
        {
            game.level.SetInputState(false);
        }

        yield return 0.1f;
        yield return view.CoScroll(eye.Position, Transform.Position, 0.5f, null);
        yield return 0.2f;
        UpdateGems();
        game.SoundAndVibration("OpenDoor", Vibration.Mode.Pop);
        yield return 0.6f;
        if (CheckCompleteGems())
        {
            game.level.PlaySound("DoorClose");
            yield return OpenTime;
        }

        controller.ShownGems--;
        if (controller.IsInPlay)
        {
            yield return view.CoScroll(view.CurrentPosition, view.AdjustPosition(unit.Transform.Position), 0.3f, null);
        }

        if (controller.IsInPlay)
        {
            touchScrollController.SetPosition(unit.Transform.Position);
            view.SetTarget(eye);
            game.level.SetInputState(!controller.units.Exists(hero => hero.IsBeaten));
        }
    }

    private void Enter(FlipGameUnit unit)
    {
        unit.Transform.Position = unit.Transform.Position with { X = Transform.Position.X };
        unit.Goal();
    }
}
