namespace Tamsel;

/// <summary>The picture on its rail, which hides the seventh torch and smothers it when it is pushed back.</summary>
public sealed class Level242Picture : SlidingUnit
{
    public Level242Controller controller = null!;
    public bool IsOpen;

    /// <summary>The local x from which it counts as pushed aside.</summary>
    public float detectX;

    /// <summary>Whether the sounds of the first opening and the first closing have been played.</summary>
    public bool IsSoundOpen;
    public bool IsSoundClosed;

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        bool isEnded = base.UpdateDrag(point, offset);
        bool isAside = Transform.LocalPosition.X >= detectX;
        if (isAside && !IsOpen)
        {
            OpenSecret();
            PlayOnce("Solved", ref IsSoundOpen);
        }
        else if (!isAside && IsOpen)
        {
            CloseSecret();
            PlayOnce("Close", ref IsSoundClosed);
        }

        return isEnded;
    }

    public void OpenSecret()
    {
        foreach (DraggableTorch torch in controller.Carried.Where(torch => !torch.targets.Contains(controller.secretTorchTarget)))
        {
            torch.targets.Add(controller.secretTorchTarget);
        }

        (IsOpen, controller.secretTorch.IsInactive) = (true, false);
    }

    public void CloseSecret()
    {
        foreach (DraggableTorch torch in controller.Carried)
        {
            torch.targets.Remove(controller.secretTorchTarget);
        }

        if (controller.secretTorch.IsFired)
        {
            controller.secretTorch.UpdateFire(false);
        }

        (IsOpen, controller.secretTorch.IsInactive) = (false, true);
    }

    private void PlayOnce(string sound, ref bool isPlayed)
    {
        if (!isPlayed)
        {
            isPlayed = true;
            PlaySound(sound);
        }
    }
}
