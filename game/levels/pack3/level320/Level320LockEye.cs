namespace Tamsel;

/// <summary>An eye of the Devil's lock. It is open once the tale of its friend has been played to the end.</summary>
public sealed class Level320LockEye : SceneComponent
{
    /// <summary>The number of the tale.</summary>
    public int id;
    public SceneObject eyeClose = null!;
    public SceneObject eyeOpen = null!;

    /// <summary>Is here only after his tale.</summary>
    public SceneObject friend = null!;

    public bool IsOpen { get; private set; }

    public void Init()
    {
        if (LevelMaster.Instance.season3_6SpecialDb.GetData(id)!.IsComplete())
        {
            OpenEye();
        }
        else
        {
            CloseEye();
        }

        friend.Active = IsOpen;
    }

    public void OpenEye() => (IsOpen, eyeClose.Active, eyeOpen.Active) = (true, false, true);

    public void CloseEye() => (IsOpen, eyeClose.Active, eyeOpen.Active) = (false, true, false);
}
