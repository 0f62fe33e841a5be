namespace Tamsel;

/// <summary>Changes how far pictures are dissolved, from one opacity to another, once at its start.</summary>
public sealed class DissolveControl : SceneComponent
{
    public List<SpriteRenderer> sprites = [];

    /// <summary>The opacity at the start and at the end: 1 is whole, 0 is gone.</summary>
    public Vector2 opacityRange;

    /// <summary>Whether the pictures keep the first opacity.</summary>
    public bool IsFixedOpacity;
    public float time;
    public float delay;

    public void SetOpacity(float val)
    {
        foreach (SpriteRenderer sprite in sprites)
        {
            sprite["_MixOpacity"] = val;
        }
    }

    protected override void StartStep()
    {
        SetOpacity(opacityRange.X);
        if (IsFixedOpacity)
        {
            return;
        }

        if (delay > 0)
        {
            GameController.Instance.DelayedAction(Action, delay);
        }
        else
        {
            Action();
        }
    }

    /// <summary>Starts the change, which goes on even if this object is hidden meanwhile.</summary>
    public void Action() => GameController.Instance.TimeAction(
        time, t => SetOpacity(float.Lerp(opacityRange.X, opacityRange.Y, float.Clamp(t, 0, 1))));
}
