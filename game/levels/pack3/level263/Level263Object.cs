namespace Tamsel;

/// <summary>A thing that hides a difference until it is opened, broken or shaken. What is done to it happens to its twin too.</summary>
public sealed class Level263Object : FindTheDifferenceUnit
{
    public Type type;

    /// <summary>Its difference, hidden at the start.</summary>
    public FindTheDifferenceTarget target = null!;

    /// <summary>The same thing in the other picture.</summary>
    public Level263Object twin = null!;

    /// <summary>Princess: calm, shaken. Stand: three cracks, the wreck, what was in it. Drawer: open, what is in it, shut.
    /// Door: the leaf, the gap, who looks through it.</summary>
    public List<SceneObject> images = [];

    /// <summary>Only one of the two princesses counts the shakes, while <see cref="cam"/> sees her.</summary>
    public GyroController? gyro;
    public FindTheDifferenceCamera? cam;

    private const float shakeResetTime = 1;
    private const int targetShakeCount = 5;
    private const int Knocks = 2;
    private const int Cracks = 3;
    private const float KnockTime = 0.5f;

    private float lastTime;
    private int count;

    public enum Type
    {
        Princess,
        PictureStand,
        Drawer,
        Door,
    }

    public bool IsTargetOn { get; private set; }

    public override void Touch()
    {
        if (IsTargetOn)
        {
            return;
        }

        if (type == Type.Princess)
        {
            level.Announce("Poked");
            return;
        }

        twin.Yield();
        level.PlaySEInList(Yield());
        if (type == Type.Door && !IsTargetOn)
        {
            StartRoutine(CoKnockingDoor());
        }
    }

    public void ShowTarget() => IsTargetOn = target.Object.Active = true;

    protected override void FrameStep()
    {
        if (gyro is null || IsTargetOn || level.disableInput || !cam!.IsInScreen(col!.Bounds) || !gyro.UpdateShakeCount(isFirstTime: false))
        {
            return;
        }

        count = World.Time - lastTime > shakeResetTime ? 1 : count + 1;
        lastTime = World.Time;
        if (count >= targetShakeCount)
        {
            twin.Yield();
            level.PlaySEInList(Yield());
        }
    }

    /// <summary>Gives way by one step, and returns the name of the sound that this makes.</summary>
    private string Yield()
    {
        int step = count++;
        switch (type)
        {
            case Type.Door when step < Knocks:
                images[0].Get<ShakeController>()!.StartShake(KnockTime, 0.1f);
                return "Knock";
            case Type.Door:
                images[0].Transform.LocalScale = new Vector3(0.8f, 1, 1);
                Reveal(0, 1, 2);
                return "Door";
            case Type.Drawer:
                Reveal(0, 1);
                return "Drawer";
            case Type.PictureStand when step < Cracks:
                ShowOnly(step);
                return "Crack";
            case Type.PictureStand:
                Reveal(3, 4);
                return "SmallBomb";
            default:
                Reveal(1);
                return "Surprise";
        }
    }

    private void Reveal(params int[] shown)
    {
        ShowOnly(shown);
        ShowTarget();
    }

    private void ShowOnly(params int[] shown)
    {
        for (int i = 0; i < images.Count; i++)
        {
            images[i].Active = shown.Contains(i);
        }
    }

    private IEnumerator CoKnockingDoor()
    {
        level.SetInputState(false);
        yield return KnockTime;
        level.SetInputState(true);
    }
}
