namespace Tamsel;

/// <summary>A piece of a rope, which the flying monkey catches when he touches its trigger.</summary>
public sealed class Level101RopeNode : SceneComponent
{
    private Level101Rope rope = null!;

    public void Init(Level101Rope rope) => this.rope = rope;

    protected override void TriggerEnterStep(Collider other)
    {
        if (other.Object.Tag == "Player")
        {
            other.Get<Level101Monkey>()!.CatchRope(rope);
        }
    }
}
