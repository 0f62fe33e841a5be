using Platform.Sounds;

namespace Tamsel;

/// <summary>A thing hidden in a level, which a tap takes for good. It is saved under the number of its level and never shown again.</summary>
public abstract class Collectible : Unit
{
    public Sound sound = null!;

    /// <summary>Sounds too when it is the last of its kind.</summary>
    public Sound completeSound = null!;

    /// <summary>The number of its level.</summary>
    public int id { get; private set; }

    public bool IsAquired { get; protected set; }

    protected abstract bool IsOwned { get; }

    protected abstract bool IsSetComplete { get; }

    public override void Init(Level level)
    {
        base.Init(level);
        id = level.data.level;
        IsAquired = IsOwned;
        Object.Active &= !IsAquired;
    }

    public override bool Detect()
    {
        if (!IsAquired)
        {
            IsAquired = true;
            if (Save())
            {
                SoundManager.Instance.PlaySE(sound);
            }

            if (IsSetComplete)
            {
                SoundManager.Instance.PlaySE(completeSound);
            }

            OnTaken();
        }

        return false;
    }

    /// <summary>Returns whether the player did not have it yet.</summary>
    protected abstract bool Save();

    protected abstract void OnTaken();

    /// <summary>Writes how many of its kind the player has.</summary>
    protected void WriteCount(IEnumerable<CollectibleUserData> records, int total) =>
        Object.GetBelow<Label>(hiddenToo: true)!.Text = $"{records.Count(data => data.IsGet)}/{total}";

    /// <summary>A level that uncovers its hiding place does not bring back what the player has already.</summary>
    protected override void EnableStep()
    {
        if (IsAquired)
        {
            Object.Active = false;
        }
    }
}
