using Platform.Resources;

namespace Tamsel;

/// <summary>A board on which friends are put down one by one, and each strikes the foes in his reach (<see cref="TacticsRules"/>). It is won when
/// no foe is left, and lost when no friend is.
/// <para>A scene begins with <c>use="TacticsBoard"</c>, whose tiles are 2.67 units wide and lie in the layer Bg, and adds a TacticsBoard with
/// <c>look="#Look"</c>, its <see cref="Size"/>, the grid <see cref="data"/>, the <see cref="floorSprites"/>, the <see cref="enemyTemplates"/>
/// (<c>use="TacticsFoe"</c> with a figure in the part <c>Figure</c>) and the <see cref="units"/>, which wait outside the board's object:
/// <c>&lt;object use="TacticsAbel"&gt;&lt;TacticsUnit/&gt;&lt;/object&gt;</c>. Pieces on the board have the order -10 in the lowest row, -20 in the next.</para>
/// <para>It announces (<see cref="PuzzleShow"/>) "Hit", "Missed", "Solved" and "Failed". Runs say <c>drag TacticsAbel to TacticsBoard[1 2]</c> and
/// then <c>wait TacticsBoard.IsAttacking=false</c>.</para></summary>
public class TacticsBoard : SceneComponent
{
    /// <summary>The width and height of a tile, in the board's own units.</summary>
    public const float Pitch = 2.67f;

    /// <summary>Columns and rows.</summary>
    public Cell Size;
    public TacticsBoardLook look = null!;

    /// <summary>Each tile shows one of them.</summary>
    public List<Sprite> floorSprites = [];

    /// <summary>The size of the whole board, and the height of its middle.</summary>
    public float floorScale = 1;
    public float floorOffsetY;
    public List<TacticsUnit> units = [];

    /// <summary>The foes with 1, 2, 3 ... hearts.</summary>
    public List<TacticsEnemy> enemyTemplates = [];

    /// <summary>For each tile -2 (a hole), -1 (a rock), a point (nothing) or the hearts of a foe.</summary>
    public List<int> data = [];

    /// <summary>The seconds for which a blow is still looked at when it has landed.</summary>
    private const float RestTime = 0.5f;

    private const int RockCode = -1;
    private const int OrdersPerRow = 10;
    private const int EffectOrder = 60;

    private readonly List<TacticsFloor> floors = [];
    private readonly List<TacticsEnemy> enemies = [];
    private readonly List<SceneObject> missiles = [];

    /// <summary>The tile under the carried friend when the markers were last set.</summary>
    private Cell? lastPos;

    public TacticsRules Rules { get; private set; } = null!;

    /// <summary>The position after the last drop. The picture catches up with it while <see cref="IsAttacking"/>.</summary>
    public TacticsGameState State { get; private set; } = null!;

    /// <summary>Whether a move is being shown. Drops are refused meanwhile.</summary>
    public bool IsAttacking { get; private set; }

    protected override string? Mistake => data.Count != Size.X * Size.Y ? "data needs a number for each tile of Size"
        : data.Exists(code => code > enemyTemplates.Count) ? "a foe has more hearts than there are enemyTemplates" : null;

    private static Level Level => GameController.Instance.level;

    /// <summary>The middle of tile 0 0 in the board's own space.</summary>
    private Vector2 First => new Vector2(1 - Size.X, 1 - Size.Y) * Pitch / 2;

    /// <summary>Gives all pictures of a piece one order, in which they lie as its scene has them.</summary>
    public static void SetOrder(SceneObject piece, int order) => piece.GetAllBelow<Renderer>(hiddenToo: true).ForEach(picture => picture.Order = order);

    /// <summary>The tile under a point, or <see cref="GameBoard.OffBoard"/>.</summary>
    public Cell WorldPosToGridPos(Vector3 point)
    {
        Vector2 tiles = ((Transform.ToLocal(point).AsVector2() - First) / Pitch) + new Vector2(0.5f);
        Cell pos = new((int)MathF.Floor(tiles.X), (int)MathF.Floor(tiles.Y));
        return Rules.IsInGrid(pos) ? pos : GameBoard.OffBoard;
    }

    public Vector3 GridPosToWorldPos(Cell pos) => Transform.ToWorld(new Vector3(First + (Pitch * new Vector2(pos.X, pos.Y)), 0));

    public TacticsFloor? GetFloor(Cell pos) => floors.Find(floor => floor.pos == pos);

    public bool EnablePutUnit(TacticsUnit unit, Cell pos) => Rules.CanPut(State, units.IndexOf(unit), pos);

    /// <summary>Higher rows are drawn behind lower ones.</summary>
    public void SetSpriteOrderOnBoard(SceneObject thing, Cell pos) => SetOrder(thing, -OrdersPerRow * (pos.Y + 1));

    /// <summary>Lets the markers follow a carried friend. During a blow they belong to the one who strikes.</summary>
    public void DragUnit(TacticsUnit unit)
    {
        Cell pos = WorldPosToGridPos(unit.Transform.Position);
        if (pos != lastPos && !IsAttacking)
        {
            lastPos = pos;
            UpdateMarker(unit, pos);
        }
    }

    public void EndHover()
    {
        if (!IsAttacking)
        {
            HideMarkers();
        }
    }

    /// <summary>Puts a friend on the tile under him, and tells whether that was allowed.</summary>
    public bool DropUnit(TacticsUnit unit)
    {
        Cell pos = WorldPosToGridPos(unit.Transform.Position);
        if (IsAttacking)
        {
            return false;
        }

        if (!EnablePutUnit(unit, pos))
        {
            enemies.Find(enemy => enemy.pos == pos)?.Repel();
            return false;
        }

        StartRoutine(CoMove(unit, pos));
        return true;
    }

    /// <summary>Sends a friend from his tile back to the reserve.</summary>
    public void CallBack(TacticsUnit unit)
    {
        State = TacticsRules.CallBack(State, units.IndexOf(unit));
        ShowGoingHome(unit);
    }

    /// <summary>Shows a position at once, and breaks off whatever was being shown.</summary>
    public void SetBoardFromState(TacticsGameState state)
    {
        StopAllRoutines();
        (State, IsAttacking) = (state, false);
        HideMarkers();
        RemoveMissiles();
        enemies.ForEach(enemy => enemy.SetHP(state.HeartsAt(enemy.pos)));
        foreach ((TacticsUnit unit, TacticsPlayerData player) in units.Zip(state.players))
        {
            Level.CancelDrag(unit);
            if (player.IsDown)
            {
                unit.SetOnFloor(player.pos);
            }
            else
            {
                unit.SetReady();
            }
        }
    }

    protected override void StartStep()
    {
        Cell CellOf(int i) => new(i % Size.X, i / Size.X);
        List<TacticsObstacleData> obstacles = [.. data.Index().Where(tile => tile.Item < 0).Select(tile => new TacticsObstacleData
        {
            type = tile.Item == RockCode ? TacticsObstacleData.Type.Rock : TacticsObstacleData.Type.Hole,
            pos = CellOf(tile.Index),
        })];
        InitBoard(new TacticsRules(Size, obstacles), new TacticsGameState
        {
            players = units.ConvertAll(unit => new TacticsPlayerData { type = unit.id, attack = unit.attackPower }),
            enemies = [.. data.Index().Where(tile => tile.Item > 0).Select(tile => TacticsEnemyData.Fresh(CellOf(tile.Index), tile.Item))],
        });
    }

    /// <summary>Who has struck stays where he is, and says so when he is touched.</summary>
    protected override void FrameStep()
    {
        if (InputManager.Instance.State == InputManager.TouchState.Down && !IsAttacking && !Level.disableInput && !Level.IsFinished
            && WorldPosToGridPos(Level.TouchPosition()) is var pos && Rules.IsInGrid(pos) && units.ElementAtOrDefault(State.PlayerAt(pos)) is { } friend)
        {
            friend.Refuse();
        }
    }

    /// <summary>Lays out tiles, rocks and foes. The players of the position are the <see cref="units"/>, in their order.</summary>
    protected void InitBoard(TacticsRules rules, TacticsGameState start)
    {
        (Rules, State, Size) = (rules, start, rules.Size);
        (Transform.LocalScale, Transform.LocalPosition) = (new Vector3(floorScale), new Vector3(0, floorOffsetY, 0));
        Board cells = Get<Board>()!;
        (cells.First, cells.Cell) = (First, new Vector2(Pitch));
        look.FitTray(Pitch * new Vector2(Size.X, Size.Y));
        foreach (Cell pos in rules.Cells)
        {
            floors.Add(Show(look.floorTemplate.Object, pos).Get<TacticsFloor>()!);
            floors[^1].Init(pos, this, rules.ObstacleAt(pos) != TacticsObstacleData.Type.Hole);
            if (rules.ObstacleAt(pos) == TacticsObstacleData.Type.Rock)
            {
                SetSpriteOrderOnBoard(Show(look.obstacleTemplate, pos), pos);
            }
            else if (start.HeartsAt(pos) is > 0 and var hearts)
            {
                enemies.Add(Show(enemyTemplates[hearts - 1].Object, pos).Get<TacticsEnemy>()!);
                enemies[^1].Init(pos, hearts);
                SetSpriteOrderOnBoard(enemies[^1].figure, pos);
            }
        }

        units.ForEach(unit => unit.InitUnit(this));
    }

    /// <summary>Lights what a friend would strike from a tile, or nothing if he cannot stand there.</summary>
    protected virtual void UpdateMarker(TacticsUnit unit, Cell pos)
    {
        bool canPut = EnablePutUnit(unit, pos);
        ShowMarkers(canPut ? Rules.GetAttackPos(unit.id, pos) : []);
        if (canPut)
        {
            (look.cursor.Active, look.cursor.Transform.Position) = (true, GridPosToWorldPos(pos));
        }
    }

    protected virtual void CheckComplete()
    {
        if (State.IsWon)
        {
            Level.CompleteAfter("Solved");
        }
        else if (State.IsLost)
        {
            Level.FailAfter("Failed");
        }
    }

    /// <summary>The winners cheer, if there are any yet, and the level is told.</summary>
    protected void ShowOutcome()
    {
        if (State.IsWon)
        {
            units.ForEach(unit => unit.Act("Joy"));
        }
        else if (State.IsLost)
        {
            units.ForEach(unit => unit.Act("Lose"));
            enemies.ForEach(enemy => enemy.Gloat());
        }

        CheckComplete();
    }

    /// <summary>Makes a move that the rules allow, and shows it.</summary>
    protected IEnumerator CoMove(TacticsUnit unit, Cell pos)
    {
        UpdateMarker(unit, pos);
        look.cursor.Active = false;
        TacticsUnit? replaced = units.ElementAtOrDefault(State.PlayerAt(pos));
        (State, IsAttacking) = (Rules.Put(State, units.IndexOf(unit), pos), true);
        unit.SetOnFloor(pos);
        unit.PlayAnim("Land");
        unit.Attack();
        yield return unit.IsPrincess ? CoCharlotte(unit, replaced, pos) : CoAttack(unit, pos);
        HideMarkers();
        yield return RestTime;
        unit.OnAttackEnd();
        IsAttacking = false;
        OnMoveShown(replaced is not null);
    }

    /// <param name="hasCalledBack">Whether Charlotte has sent a friend back with it.</param>
    protected virtual void OnMoveShown(bool hasCalledBack) => ShowOutcome();

    private IEnumerator CoAttack(TacticsUnit unit, Cell pos)
    {
        TacticsFriend friend = unit.friend;
        IReadOnlyList<Cell> reach = Rules.GetAttackPos(unit.id, pos);
        List<TacticsEnemy> targets = enemies.FindAll(enemy => !enemy.IsDead && reach.Contains(enemy.pos));
        yield return friend.timeToAttackSound;
        SoundManager.Instance.PlaySE(targets.Count > 0 ? friend.attackSound : "Swing");
        yield return CoMissiles(friend, pos, reach);
        foreach (TacticsEnemy target in targets)
        {
            ShowEffect(friend.attackEffect, target.pos);
            target.Damage(unit.attackPower);
        }

        if (targets.Count > 0)
        {
            SoundManager.Instance.PlaySE("Hit2");
        }

        Level.Announce(targets.Count > 0 ? "Hit" : "Missed");
    }

    /// <summary>One missile flies to the last tile of each direction.</summary>
    private IEnumerator CoMissiles(TacticsFriend friend, Cell pos, IReadOnlyList<Cell> reach)
    {
        Vector3 from = GridPosToWorldPos(pos);
        List<Vector3> ways = [.. reach.GroupBy(tile => (Math.Sign(tile.X - pos.X), Math.Sign(tile.Y - pos.Y)))
            .Select(line => GridPosToWorldPos(line.Last()) - from)];
        foreach (Vector3 way in ways)
        {
            missiles.Add(ShowEffect(friend.missile!, pos));
            missiles[^1].Transform.LocalAngles = new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)));
        }

        yield return Tween.Over(friend.timeToAttack - friend.timeToAttackSound, done =>
        {
            for (int i = 0; i < ways.Count; i++)
            {
                missiles[i].Transform.Position = from + (ways[i] * done);
            }
        });
        RemoveMissiles();
    }

    /// <summary>She stands before the friend whose tile she takes, until he has gone.</summary>
    private IEnumerator CoCharlotte(TacticsUnit princess, TacticsUnit? target, Cell pos)
    {
        if (target is not null)
        {
            SetOrder(princess.Object, (OrdersPerRow / 2) - (OrdersPerRow * (pos.Y + 1)));
            ShowEffect(princess.friend.attackEffect, pos);
            SoundManager.Instance.PlaySE(princess.friend.attackSound);
            target.Act("Joy");
            target.PlayAnim("Lifted");
        }

        yield return princess.friend.timeToAttack;
        if (target is not null)
        {
            ShowGoingHome(target);
        }
    }

    private void ShowGoingHome(TacticsUnit unit)
    {
        unit.GoHome();
        GameController.Instance.ShowParticle(look.arrivalEffect, unit.Transform.Position);
    }

    /// <summary>A copy of a template on a tile.</summary>
    private SceneObject Show(SceneObject template, Cell pos)
    {
        SceneObject copy = template.Clone(Object);
        (copy.Transform.Position, copy.Active) = (GridPosToWorldPos(pos), true);
        return copy;
    }

    private SceneObject ShowEffect(SceneObject template, Cell pos)
    {
        SceneObject copy = Show(template, pos);
        SetOrder(copy, EffectOrder);
        return copy;
    }

    private void ShowMarkers(IReadOnlyList<Cell> reach)
    {
        look.cursor.Active = false;
        foreach (TacticsFloor floor in floors)
        {
            floor.SetMarkerColor(look.markerDefaultColor[0], look.markerDefaultColor[1]);
            floor.ShowMarker(reach.Contains(floor.pos));
        }

        enemies.ForEach(enemy => enemy.SetThreatened(reach.Contains(enemy.pos)));
    }

    private void HideMarkers()
    {
        lastPos = null;
        ShowMarkers([]);
    }

    private void RemoveMissiles()
    {
        missiles.ForEach(missile => missile.Destroy());
        missiles.Clear();
    }
}
