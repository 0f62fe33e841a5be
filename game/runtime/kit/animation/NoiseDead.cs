namespace Tamsel;

/// <summary>Lets pictures dissolve into noise, or come out of it: the way in which enemies, obstacles and props vanish. Friends, who only leave,
/// fade whole.</summary>
public sealed class NoiseDead : SceneComponent
{
    /// <summary>Left out, all pictures below the object dissolve.</summary>
    public List<SpriteRenderer> sprites = [];

    /// <summary>Whether the object is destroyed in the end instead of hidden.</summary>
    public bool IsDestroy;

    public void Dead(float time, float delay, bool isSetInactive) => StartRoutine(CoDead(time, delay, isSetInactive));

    public void Appear(float time, float delay) => StartRoutine(CoAppear(time, delay));

    /// <summary>Stops dissolving and leaves the pictures as they are.</summary>
    public void Reset() => StopAllRoutines();

    public void ResetAll()
    {
        Reset();
        SetOpacity(1);
    }

    public IEnumerator CoDead(float time, float delay, bool isSetInactive)
    {
        if (delay > 0)
        {
            yield return delay;
        }

        yield return GameController.Instance.CoTimeAction(time, t => SetOpacity(1 - t));
        if (IsDestroy)
        {
            Object.Destroy();
        }
        else if (isSetInactive)
        {
            Object.Active = false;
        }
    }

    public IEnumerator CoAppear(float time, float delay)
    {
        SetOpacity(0);
        if (delay > 0)
        {
            yield return delay;
        }

        yield return GameController.Instance.CoTimeAction(time, SetOpacity);
    }

    private void SetOpacity(float value)
    {
        if (sprites.Count == 0)
        {
            sprites = Object.GetAllBelow<SpriteRenderer>(hiddenToo: true);
        }

        bool isFriend = sprites.Exists(sprite => sprite.FigureSprite is { FadesWhole: true });
        foreach (SpriteRenderer sprite in sprites)
        {
            sprite["_Softly"] = isFriend ? 1 : 0;
            sprite["_MixOpacity"] = value;
        }
    }
}
