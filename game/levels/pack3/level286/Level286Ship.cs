namespace Tamsel;

/// <summary>The friends' boat. In the first sea the whale swallows it; in the rearranged one it can land on the island.</summary>
public sealed class Level286Ship : DragAndDropScaleUnit
{
    /// <summary>The local height from which it is swallowed.</summary>
    public float SwallowY = -4.7f;

    /// <summary>It lands above and to the right of this local point.</summary>
    public Vector2 IslandDetectPos;
    public SceneObject? shipSwallowed;
    public SimpleAnimationController? swallowedAnim;

    /// <summary>Whether it is the boat of the rearranged sea.</summary>
    public bool IsComplete;
    public SceneObject? characters;

    private const float SuckTime = 0.4f;

    private bool IsDead;

    public override void EndDrag()
    {
        if (IsDead)
        {
            return;
        }

        if (!IsComplete && !level.IsPausing && Transform.LocalPosition.Y >= SwallowY)
        {
            Swallow();
            return;
        }

        base.EndDrag();
        UpdateScale();
        if (IsComplete && !level.IsPausing && Transform.LocalPosition.X >= IslandDetectPos.X && Transform.LocalPosition.Y >= IslandDetectPos.Y)
        {
            StartRoutine(CoComplete());
        }
    }

    private void Swallow()
    {
        IsDead = true;
        level.SetInputState(false);
        level.PlaySEInList("Swallow");
        level.Announce("Gulp");
        SoundManager.Instance.StopBGM();
        Vector3 mouth = shipSwallowed!.Transform.Position;
        (shipSwallowed.Transform.Position, shipSwallowed.Active) = (Transform.Position, true);
        level.StartRoutine(GameController.Instance.CoMove(shipSwallowed.Transform, mouth, SuckTime));
        swallowedAnim!.PlayAnim("Swallowed", level.FailAndReloadLevel);
        Object.Active = false;
    }

    private IEnumerator CoComplete()
    {
        level.SetInputState(false);
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE("Solved2");
        level.Announce("Landed");
        yield return 0.5f;
        characters!.Active = false;
        level.Complete();
    }
}
