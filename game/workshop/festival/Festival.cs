/*
 * Arms a highlighted plate at the start; pressing it stops the highlight, shows the gunner and the
 * mark, and queues the fireworks and the level's completion.
 */
namespace Tamsel;

/// <summary>A birthday that waits for somebody to step on the plate.</summary>
public sealed class Festival : SceneComponent
{
    public SpriteButton plate = null!;
    public SpriteHighlight blinking = null!;
    public Sweat gunner = null!;
    public FireworksEffect fireworks = null!;
    public CorrectMark mark = null!;

    protected override void StartStep()
    {
        blinking.StartHighlight();
        plate.action = Begin;
    }

    private void Begin()
    {
        // Cleared first, so that another press cannot queue the fireworks and the completion
        // twice.
        plate.action = null;
        blinking.StopHighlight();
        gunner.Show(1.5f);
        mark.Show();
        GameController.Instance.DelayedAction(fireworks.Play, 1);
        GameController.Instance.DelayedAction(GameController.Instance.level.Complete, 6);
    }
}
