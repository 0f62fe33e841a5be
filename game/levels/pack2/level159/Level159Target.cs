namespace Tamsel;

/// <summary>Something that Abel can be thrown at. It answers with its state "Struck", if it has one.</summary>
public class Level159Target : SceneComponent
{
    public SceneObject targetLockOn = null!;

    /// <summary>Whether the path goes on from here.</summary>
    public bool IsBounce;
    public bool IsBoss;

    public virtual bool IsTarget => true;

    /// <summary>Called when the aiming begins: what moves, holds still.</summary>
    public virtual void StartShoot()
    {
    }

    public virtual void Resume()
    {
    }

    /// <summary>Returns whether the target takes Abel over, which ends his flight.</summary>
    public virtual bool OnAbelHit(Level159AbelArrow arrow)
    {
        ShowLockOn(false);
        Get<ClipPlayer>()?.PlayIfAny("Struck");
        return false;
    }

    public void ShowLockOn(bool isShown) => targetLockOn.Active = isShown;
}
