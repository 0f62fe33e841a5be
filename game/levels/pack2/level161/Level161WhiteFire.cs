namespace Tamsel;

/// <summary>The white fire of one torch: it flies at the lich and swells around him.</summary>
public sealed class Level161WhiteFire : SceneComponent
{
    public Transform target = null!;

    public void Fire(Vector3 from)
    {
        Transform.Position = from;
        Transform.LocalAngles = new Vector3(0, from.X > target.Position.X ? 180 : 0, 0);
        Object.Active = true;
        StartRoutine(CoFire(from));
    }

    private IEnumerator CoFire(Vector3 from)
    {
        yield return GameController.Instance.CoTimeAction(2, t => Transform.Position = Vector3.Lerp(from, target.Position, t));
        yield return GameController.Instance.CoTimeAction(2, t => Transform.LocalScale = new Vector3(float.Lerp(1, 5, t)));
        Object.Destroy();
    }
}
