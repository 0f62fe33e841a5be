namespace Tamsel;

/// <summary>The rooms in the crows' cliff: their doors, what lies about in them, and the feast on the top.</summary>
public sealed class Level269Controller : SceneComponent
{
    public List<Level269Gate> gates = [];
    public List<Level269Item> items = [];
    public SceneObject pepeJoy = null!;
    public Level269Pepe pepe = null!;

    public void Complete() => StartRoutine(CoComplete());

    private IEnumerator CoComplete()
    {
        pepe.level.SetInputState(false);
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE("Solved2");
        pepe.RemoveItems();
        yield return 1f;
        pepeJoy.Transform.Position = pepe.Transform.Position;
        (pepeJoy.Active, pepe.Object.Active) = (true, false);
        pepe.level.CompleteAfter("Feast");
    }
}
