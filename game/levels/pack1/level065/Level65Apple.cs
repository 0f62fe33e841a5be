namespace Tamsel;

/// <summary>An apple that falls when it is hit, and must not reach the floor.</summary>
public sealed class Level65Apple : ArrowTarget
{
    public Level65Basket basket = null!;
    public BoxCollider floorCol = null!;

    /// <summary>Whether it is the one with the <see cref="Star"/> in it.</summary>
    public bool isStar;

    /// <summary>What is left of it on the floor.</summary>
    public SceneObject splat = null!;

    private Body Body => Get<Body>()!;

    protected override void OnArrowHit()
    {
        base.OnArrowHit();
        Body.Type = BodyType.Dynamic;
        StartRoutine(CoFall());
    }

    private IEnumerator CoFall()
    {
        while (!col.Bounds.Overlaps(basket.col.Bounds))
        {
            if (col.Bounds.Overlaps(floorCol.Bounds))
            {
                splat.Transform.Position = splat.Transform.Position with { X = Transform.Position.X };
                splat.Active = true;
                GameController.Instance.level.FailAndReloadLevel();
                Object.Active = false;
                yield break;
            }

            yield return null;
        }

        if (isStar)
        {
            StarCatched();
        }
        else
        {
            basket.CatchApple();
            Object.Active = false;
        }
    }

    private void StarCatched()
    {
        (Body.Velocity, Body.Type) = (Vector2.Zero, BodyType.Kinematic);
        Get<Star>()!.StartAction(0, null);
    }
}
