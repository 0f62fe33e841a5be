namespace Tamsel;

/// <summary>The flame of a <see cref="FireRat"/>. In the first half of its rise it lights one torch.</summary>
public sealed class FireRatFire : SceneComponent
{
    /// <summary>How far it rises, and in how many seconds.</summary>
    public float MoveY;
    public float MoveTime;
    public BoxCollider col = null!;

    private MineDungeon dungeon = null!;

    public void StartMove(Vector3 pos, MineDungeon dungeon)
    {
        this.dungeon = dungeon;
        Transform.Position = pos;
        Object.Active = true;
        StartRoutine(CoMove(pos));
    }

    private IEnumerator CoMove(Vector3 pos)
    {
        MineTorch? lit = null;
        yield return GameController.Instance.CoTimeAction(MoveTime, t =>
        {
            Transform.Position = pos + new Vector3(0, MoveY * Math.Clamp(t, 0, 1), 0);
            if (t <= 0.5f && lit is null)
            {
                lit = dungeon.TorchAt(col, isLit: false);
                lit?.OnFire();
            }
        });
        if (lit is null)
        {
            MineDungeon.Remark("Wasted");
        }

        Object.Destroy();
    }
}
