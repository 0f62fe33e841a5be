namespace Tamsel;

/// <summary>Leads from the sleeping Charlotte into her dream, where she needs the King's sword.</summary>
public sealed class Level259Controller : SceneComponent
{
    public SceneObject room = null!;

    /// <summary>Seen only through <see cref="mask"/> until that fills the screen.</summary>
    public SceneObject dream = null!;
    public SceneObject mask = null!;
    public Level259Princess princess = null!;
    public float finishMaskScale = 70;

    /// <summary>From this scale on the bubble covers the screen, and neither it nor the bedroom needs to be drawn.</summary>
    public float coverScale;
    public Vector3 dreamFixPos;

    /// <summary>Charlotte in the dream, without and with the sword.</summary>
    public SceneObject princessIdle = null!;
    public SceneObject prineessSword = null!;
    public Level259Sword dragSword = null!;
    public SimpleAnimationController miniDemonAnim = null!;
    public SceneObject miniDemon = null!;
    public Transform miniDemonPosition = null!;

    private const int DemonOrder = 50;

    private static Level level => GameController.Instance.level;

    public void OnDream() => StartRoutine(CoDream());

    public void Complete() => StartRoutine(CoComplete());

    protected override void CreateStep() => MaskDream(MaskMode.Inside);

    /// <summary>The place of the dream leaves the back layer, since it must cover the bedroom and all in it.</summary>
    private void MaskDream(MaskMode mode) =>
        dream.GetAllBelow<Renderer>(hiddenToo: true).ForEach(picture => (picture.Mask, picture.Layer) = (mode, SortingLayer.Default));

    private IEnumerator CoDream()
    {
        level.SetInputState(false);
        SoundManager.Instance.PlaySE("Shock");
        princess.dead.Dead(1, 0, isSetInactive: false);
        Vector3 size = mask.Transform.LocalScale;
        yield return GameController.Instance.CoTimeAction(1, t =>
        {
            mask.Transform.LocalScale = Vector3.Lerp(size, new Vector3(finishMaskScale), MathF.Min(t, 1));
            dream.Transform.Position = dreamFixPos * MathF.Min(t, 1);
            if (room.Active && mask.Transform.LocalScale.X >= coverScale)
            {
                MaskDream(MaskMode.None);
                room.Active = mask.Active = false;
            }
        });
        level.SetInputState(true);
        foreach (Unit unit in dream.GetAllBelow<Unit>().Append(dragSword))
        {
            unit.IsInactive = false;
        }
    }

    private IEnumerator CoComplete()
    {
        level.SetInputState(false);
        (princessIdle.Active, prineessSword.Active) = (false, true);
        SoundManager.Instance.StopBGM();
        level.PlaySEInList("Sword");
        level.Announce("Armed");
        yield return 1f;
        GameController.Instance.SortSprites(miniDemon, DemonOrder);
        miniDemonAnim.PlayAnimSimple("Flying", isHandleInputState: false);
        level.PlaySEInList("Laugh");
        yield return GameController.Instance.CoMove(miniDemon.Transform, miniDemonPosition.Position, 0.5f);
        level.Complete();
    }
}
