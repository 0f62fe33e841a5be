namespace Tamsel;

/// <summary>An archer with a single arrow, and mirrors that turn it. The player hangs the mirrors into free cells and lets the arrow fly: it goes
/// through every enemy in its way, and wounds one again each time it comes back. It is lost if an enemy is left.
/// <para>A scene gives it <c>gridSize</c>, <c>tileSize</c>, the fields below, and as children the <see cref="ReflectionPuzzleEnemy"/>s, which a
/// <c>board</c> puts in their cells, and the <see cref="ReflectionPuzzleMirror"/>s. The level has the sounds "Shoot", "Button", "Reflect",
/// "Dead" and "Put".</para>
/// <para>It announces (<see cref="PuzzleShow"/>) "Put", "Refused" for a mirror that is dropped where it cannot hang, "Shot", "Missed" and
/// "Solved". Runs say <c>drag Slash to Net[1 4]</c>. Level 283 is an example.</para></summary>
public sealed class ReflectionPuzzle : GameBoard
{
    /// <summary>The archer's cell. It lies beside the board, so that the arrow always leaves it again.</summary>
    public Cell StartPos;

    /// <summary>One step of the arrow as it is shot.</summary>
    public Cell StartDir;

    /// <summary>Cells without room for a mirror, which also stop the arrow.</summary>
    public List<Cell> disablePoses = [];
    public TapAndAction PlayButton = null!;

    /// <summary>The look of the button after the shot.</summary>
    public Sprite? playButtonOnImage;

    /// <summary>The arrow in flight, and its picture, which turns.</summary>
    public SceneObject arrow = null!;
    public Transform arrowBody = null!;

    /// <summary>Marks the cell under a mirror where it can hang.</summary>
    public SceneObject highlight = null!;

    /// <summary>The arrow on the archer's bow.</summary>
    public SceneObject? patrickArrow;

    /// <summary>The flash on a mirror, and on an enemy who is only wounded.</summary>
    public HitEffect? hitEffectTemplate;
    public HitEffect? damageEffectTemplate;

    private const float StepTime = 0.2f;
    private const float FlashTime = 0.5f;
    private const int FlashOrder = 200;

    private List<ReflectionPuzzleMirror> mirrors = [];
    private List<ReflectionPuzzleEnemy> enemies = [];

    /// <summary>The cells of the flight, from the archer's to the first one off the board.</summary>
    private List<Cell> path = [];
    private ReflectionPuzzleMirror? draggingMirror;
    private Cell dragMirrorPos;

    protected override string? Mistake =>
        base.IsInBoard(StartPos) && !disablePoses.Contains(StartPos) ? $"the arrow of {Object} could fly in circles: StartPos lies on the board" : null;

    // Finger: where a mirror is dragged.

    public void StartDragMirror(ReflectionPuzzleMirror mirror)
    {
        (draggingMirror, dragMirrorPos) = (mirror, mirror.pos);
        UpdateHighlight();
    }

    public void DragMirror(Cell pos)
    {
        if (pos != dragMirrorPos)
        {
            dragMirrorPos = pos;
            UpdateHighlight();
        }
    }

    /// <summary>Hangs a mirror into the cell where it was let go, or sends it back to its place beside the board.</summary>
    public void DropMirror(ReflectionPuzzleMirror mirror, Cell pos)
    {
        bool fits = EnablePutMirror(pos, mirror);
        mirror.pos = fits ? pos : OffBoard;
        if (fits)
        {
            level.PlaySEInList("Put");
        }
        else
        {
            SoundManager.Instance.PlaySE("Reset");
        }

        draggingMirror = null;
        highlight.Active = false;
        if (pos != OffBoard)
        {
            level.Announce(fits ? "Put" : "Refused");
        }
    }

    // Rules: cells only.

    public override bool IsInBoard(Cell grid) => base.IsInBoard(grid) && !disablePoses.Contains(grid);

    public ReflectionPuzzleMirror? GetMirror(Cell pos) => mirrors.Find(mirror => mirror.pos == pos);

    /// <summary>The enemy on that cell, dead or alive.</summary>
    public ReflectionPuzzleEnemy? GetEnemy(Cell pos) => enemies.Find(enemy => enemy.pos == pos);

    public bool EnablePutMirror(Cell pos, ReflectionPuzzleMirror mirror) =>
        IsInBoard(pos) && (GetMirror(pos) ?? mirror) == mirror && GetEnemy(pos) is null;

    private void CreatePath()
    {
        path = [StartPos];
        (Cell pos, Cell step) = (StartPos, StartDir);
        do
        {
            pos += step;
            path.Add(pos);
            step = GetMirror(pos)?.Turn(step) ?? step;
        }
        while (IsInBoard(pos));
    }

    // View: the marker, the flight and the end.

    protected override void StartStep()
    {
        mirrors = Object.GetAllBelow<ReflectionPuzzleMirror>();
        mirrors.ForEach(mirror => mirror.InitGame(this));
        enemies = Object.GetAllBelow<ReflectionPuzzleEnemy>();
        PlayButton.action = OnPressPlayButton;
    }

    private void UpdateHighlight()
    {
        highlight.Active = EnablePutMirror(dragMirrorPos, draggingMirror!);
        highlight.Transform.LocalPosition = GridToPoint(dragMirrorPos);
    }

    private void OnPressPlayButton()
    {
        level.SetInputState(false);
        level.PlaySEInList("Shoot");
        level.PlaySEInList("Button");
        CreatePath();
        StartRoutine(CoMoveArrow());
        if (playButtonOnImage is not null)
        {
            PlayButton.sprite!.Sprite = playButtonOnImage;
        }

        patrickArrow?.Active = false;
        level.Announce("Shot");
    }

    private IEnumerator CoMoveArrow()
    {
        arrow.Active = true;
        foreach ((Cell from, Cell to) in path.Zip(path.Skip(1)))
        {
            yield return CoStep(from, to);
        }

        arrow.Active = false;
        if (enemies.TrueForAll(enemy => enemy.IsDead))
        {
            level.CompleteAfter("Solved");
        }
        else
        {
            enemies.ForEach(enemy => enemy.Mock());
            level.FailAfter("Missed");
        }
    }

    private IEnumerator CoStep(Cell from, Cell to)
    {
        arrowBody.LocalAngles = new Vector3(0, 0, to.X < from.X ? 180 : to.Y > from.Y ? 90 : to.Y == from.Y ? 0 : -90);
        ReflectionPuzzleMirror? mirror = GetMirror(to);
        ReflectionPuzzleEnemy? enemy = GetEnemy(to);
        if (mirror is not null)
        {
            level.PlaySEInList("Reflect");
        }

        if (enemy is { IsDead: false } && enemy.Damage())
        {
            level.PlaySEInList("Dead");
        }

        yield return GameController.Instance.CoTimeAction(StepTime, t => arrow.Transform.LocalPosition = Vector3.Lerp(GridToPoint(from), GridToPoint(to), MathF.Min(t, 1)));
        if (mirror is not null)
        {
            Flash(hitEffectTemplate, mirror.Transform.Position);
        }

        if (enemy is { IsDead: false })
        {
            enemy.UpdateLifeGauge();
            Flash(damageEffectTemplate, enemy.Transform.Position);
        }

        yield return null;
    }

    private void Flash(HitEffect? template, Vector3 position) =>
        template?.Object.Clone(Object).Get<HitEffect>()!.Show(position, 0, FlashTime, FlashOrder);
}
