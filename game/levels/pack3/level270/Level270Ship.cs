namespace Tamsel;

/// <summary>The ship, with a heap of cushions to catch Gil in.</summary>
public sealed class Level270Ship : SlidingUnit
{
    public BoxCollider catchRect = null!;
    public SceneObject gil = null!;

    public void Catch() => StartRoutine(CoCatch());

    public void ShowGil() => gil.Active = true;

    private IEnumerator CoCatch()
    {
        Vector3 afloat = Transform.Position;
        yield return GameController.Instance.CoMove(Transform, afloat - new Vector3(0, 2, 0), 0.1f);
        yield return GameController.Instance.CoMove(Transform, afloat, 0.5f);
    }
}
