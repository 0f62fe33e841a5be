namespace Tamsel;

/// <summary>Dalua's meteor storm. When the world is turned over, all that is loose falls to the top: the rock, and every piece of ground that
/// is not held by a finger or joined with all others to one that is.</summary>
public sealed class Level72Controller : MeteoController
{
    private const float UpsideDown = 0.9f;
    private const float Gravity = 10;
    private const int FirstOrder = 10;
    private const float FadeTime = 2;
    private const int EndingMessage = 87;

    public GyroController gyro = null!;
    public List<Level72Unit> units = [];
    public Level72Rock rock = null!;
    public Level72Dalua dalua = null!;
    public SceneObject darkWorld = null!;
    public SceneObject completeWorld = null!;
    public FireworksEffect fireworksEffect = null!;
    public FadeCanvas fade = null!;

    /// <summary>Plays "Joined" or "Apart" when the pieces become one island or cease to be one.</summary>
    public ClipPlayer story = null!;

    /// <summary>The pieces that hang together with the first one. It is reckoned in every frame of the storm, and so leaves no garbage.</summary>
    private readonly List<Level72Unit> island = [];

    private List<SceneObject> sortTargets = [];
    private bool isFinished;
    private bool isAllUnitsMerged;

    private static Level Level => GameController.Instance.level;

    private static bool IsHeld(Level72Unit piece) =>
        InputManager.Instance is { IsTouching: true } input && piece.col!.Bounds.Contains(input.WorldTouchPosition with { Z = 0 });

    /// <summary>Called after each drop of a piece.</summary>
    public void SortUnit()
    {
        Level.SortSprites(sortTargets, FirstOrder);
        if (isAllUnitsMerged != CheckAllUnitsMerged())
        {
            isAllUnitsMerged = !isAllUnitsMerged;
            story.Play(isAllUnitsMerged ? "Joined" : "Apart");
        }
    }

    public bool CheckAllUnitsMerged()
    {
        island.Clear();
        island.Add(units[0]);
        for (int i = 0; i < island.Count; i++)
        {
            foreach (Level72Unit piece in units)
            {
                if (!island.Contains(piece) && piece.IsIntersects(island[i].col!))
                {
                    island.Add(piece);
                }
            }
        }

        return island.Count == units.Count;
    }

    /// <summary>Called after each fall. There is only one rock, so the level is lost with it too.</summary>
    public void CheckComplete()
    {
        if (Level.IsFinished || isFinished)
        {
            return;
        }

        if (units.Exists(piece => piece.IsFallEnd) || (rock.IsFallEnd && !dalua.IsFalling))
        {
            story.Play("Lost");
            Level.FailAndReloadLevel();
        }
        else if (dalua.IsFallEnd && !units.Exists(piece => piece.IsFalling))
        {
            StartRoutine(CoComplete());
        }
    }

    /// <summary>Lets a thing fall to the top of the screen, one step a frame, and tells its speed after each step but the last.</summary>
    /// <param name="thing">What falls.</param>
    /// <param name="speed">Its speed at the start.</param>
    /// <param name="spinGain">By how many degrees a second its spin grows in each second.</param>
    /// <param name="height">The fall ends when the point so far below it has left the screen at the top.</param>
    internal IEnumerable<float> Fall(Transform thing, float speed, float spinGain, float height)
    {
        for (float spin = 0; ;)
        {
            speed += Gravity * World.FrameTime;
            spin += spinGain * World.FrameTime;
            thing.Position += new Vector3(0, speed * World.FrameTime, 0);
            thing.LocalAngles += new Vector3(0, 0, spin * World.FrameTime);
            if (thing.Position.Y - height > Level.ScreenBounds().Max.Y)
            {
                yield break;
            }

            yield return speed;
        }
    }

    protected override void StartStep()
    {
        sortTargets = units.ConvertAll(piece => piece.Object);
        base.StartStep();
    }

    protected override void FrameStep()
    {
        if (Level.IsFinished || isFinished)
        {
            return;
        }

        base.FrameStep();
        float up = gyro.Acceleration.Y;
        force = new Vector3(0, forceMaxY * (up + 1) * 0.5f, 0);
        if (up > UpsideDown)
        {
            FallUnits();
        }
    }

    private void FallUnits()
    {
        if (!(isAllUnitsMerged && CheckAllUnitsMerged() && units.Exists(IsHeld))) // the finger may just tear one out
        {
            foreach (Level72Unit piece in units)
            {
                if (!IsHeld(piece))
                {
                    piece.StartFall();
                }
            }
        }

        rock.StartFall();
    }

    private IEnumerator CoComplete()
    {
        Level.SetInputState(false);
        isFinished = true;
        SoundManager.Instance.StopBGM();
        fade.FadeOut(FadeTime);
        yield return FadeTime;
        (darkWorld.Active, completeWorld.Active) = (false, true);
        yield return 0.5f;
        fade.FadeIn(FadeTime);
        yield return FadeTime;
        Level.CompleteSpecial(EndingMessage);
        SoundManager.Instance.PlaySE("Cheer");
        fireworksEffect.Play();
    }
}
