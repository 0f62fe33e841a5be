using Quorvik.Module;

namespace Tamsel;

/// <summary>The ship or a floating bed, which sails the route that was drawn for it.</summary>
public sealed class Level128Ship : SceneComponent
{
    /// <summary>Only the player's ship reaches the goal, is swallowed or finds the star.</summary>
    public bool IsPlayer;

    public Color lineColor;
    public Color lineAlphaColor;

    /// <summary>The route as it is seen.</summary>
    public LineRenderer lines = null!;

    public Level128DrawingBoard board = null!;

    /// <summary>Its hull.</summary>
    public BoxCollider hitCol = null!;

    /// <summary>Where its route must begin.</summary>
    public BoxCollider drawStartCol = null!;

    /// <summary>From 1 on, its route keeps half this distance from land.</summary>
    public float brushTipSize = 1;

    /// <summary>What is left behind where it has collided.</summary>
    public SceneObject crashEffect = null!;

    /// <summary>Is seen on the voyage, which repeats how the finger moved.</summary>
    public SceneObject? hand;

    private Vector3 defaultPos;
    private Vector3 defaultScale;

    /// <summary>Where the finger was, at even times.</summary>
    public List<Vector3> Path { get; set; } = [];

    public bool IsPlaying { get; private set; }

    private static Level Level => GameController.Instance.level;

    public void ShowRoute(Color color, int order) => (lines.StartColor, lines.EndColor, lines.Order) = (color, color, order);

    public void StartVoyage()
    {
        IsPlaying = true;
        hand?.Active = Path.Count > 1;
        Level.SetSpriteSortingLayer(Object, SortingLayer.Overlay);
        StartRoutine(CoVoyage());
    }

    public void Reset()
    {
        (Object.Active, IsPlaying) = (true, false);
        StopAllRoutines();
        hand?.Active = false;
        Level.SetSpriteSortingLayer(Object, SortingLayer.Default);
        (Transform.Position, Transform.LocalScale) = (defaultPos, defaultScale);
    }

    protected override void StartStep() => (defaultPos, defaultScale) = (Transform.Position, Transform.LocalScale);

    private IEnumerator CoVoyage()
    {
        yield return null; // all ships have set out before the first one can end the voyage
        float t = 0;
        for (int next = 1; next < Path.Count;)
        {
            t += World.FrameTime;
            if (t >= board.RecordInterval && next < Path.Count - 1)
            {
                (t, next) = (t - board.RecordInterval, next + 1);
            }

            Transform.Position = Vector3.Lerp(next == 1 ? defaultPos : Path[next - 1], Path[next], MathF.Min(t / board.RecordInterval, 1));
            if (MeetsVortex() || Collides())
            {
                yield break;
            }

            if (t >= board.RecordInterval && next == Path.Count - 1)
            {
                break;
            }

            yield return null;
        }

        Arrive();
    }

    private bool MeetsVortex()
    {
        if (!IsPlayer || board.vortices.Find(v => (v.IsActive || v.IsStar) && v.col.Bounds.Overlaps(hitCol.Bounds)) is not { } vortex)
        {
            return false;
        }

        if (vortex.IsActive)
        {
            StartRoutine(CoSwallow(vortex));
        }
        else
        {
            vortex.StarAquired();
            board.DropAnchors();
        }

        return true;
    }

    private bool Collides()
    {
        if (board.ships.Find(ship => ship != this && ship.hitCol.Bounds.Overlaps(hitCol.Bounds)) is not { } other)
        {
            return false;
        }

        GameController.Instance.ShowParticle(crashEffect, (Transform.Position + other.Transform.Position) / 2);
        SoundManager.Instance.PlaySE("SmallBomb");
        Level.Announce("Crash");
        board.Reset();
        return true;
    }

    private void Arrive()
    {
        if (IsPlayer && board.IsGoaled)
        {
            SoundManager.Instance.PlaySE("Solved2");
            Level.CompleteAfter("Harbour");
            board.DropAnchors();
        }
        else
        {
            IsPlaying = false;
            board.FinishVoyage();
        }
    }

    private IEnumerator CoSwallow(Level128Vortex vortex)
    {
        vortex.Swallow();
        SoundManager.Instance.PlaySE(board.swallowSound);
        Level.Announce("Swallowed");
        if (board.IsFailedAndReloadLevel)
        {
            SoundManager.Instance.StopBGM();
        }

        Vector3 start = Transform.Position;
        yield return GameController.Instance.CoTimeAction(1, t =>
        {
            Transform.Position = Vector3.Lerp(start, vortex.Transform.Position, MathF.Min(t, 1));
            Transform.LocalScale = Vector3.Lerp(defaultScale, defaultScale / 2, MathF.Min(t, 1));
        });
        yield return null;
        Object.Active = false;
        board.Reset();
    }
}
