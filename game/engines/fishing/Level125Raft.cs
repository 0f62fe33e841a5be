using Quorvik.Module;

namespace Tamsel;

/// <summary>Patrick's three poses on the raft, and the verdict on what he lands. The scene may answer with the states "Bite1", "Bite2" ... and
/// "Landed1", "Landed2" ... beside its <see cref="Level"/>, by the size of the fish.</summary>
public sealed class Level125Raft : SceneComponent
{
    public SceneObject patrickFishing = null!;
    public Transform defaultTip = null!;

    public SceneObject patrickFishOn = null!;
    public Transform fishOnTip = null!;

    /// <summary>Shown while a big fish pulls.</summary>
    public SceneObject patrickFishOnFace = null!;

    public ClipPlayer patrickFished = null!;
    public Transform fishedTip = null!;
    public ClipPlayer pepe = null!;

    /// <summary>The states that the two play when a big fish is landed.</summary>
    public string patrickFishedState = "Proud";
    public string pepeFishedState = "Joy";

    /// <summary>The landed catch on show, one for each size from 1 on.</summary>
    public List<SceneObject> fishes = [];

    public FishingLine line = null!;
    public CameraScrollController cameraScrollController = null!;

    /// <summary>The smallest size that wins.</summary>
    public int CompleteSize = 3;

    private const int BigSize = 3;

    private static Level Level => GameController.Instance.level;

    public void StartFishing()
    {
        (patrickFishing.Active, patrickFishOn.Active) = (true, false);
        line.root = defaultTip;
    }

    public void CatchFish(Fish fish)
    {
        FishOnNoFish();
        patrickFishOnFace.Active = fish.fishSize >= BigSize;
        Level.Announce($"Bite{fish.fishSize}");
    }

    public void FishOnNoFish()
    {
        (patrickFishing.Active, patrickFishOn.Active, patrickFishOnFace.Active) = (false, true, false);
        line.root = fishOnTip;
    }

    public void FishOn(Fish? fish)
    {
        if (fish is null)
        {
            FishOnNoFish();
        }
        else
        {
            FishOn(fish.fishSize);
        }
    }

    public void FishOn(int size)
    {
        SceneObject landed = fishes[size - 1];
        (landed.Active, patrickFishOn.Active, patrickFished.Object.Active) = (true, false, true);
        if (size >= BigSize)
        {
            patrickFished.Play(patrickFishedState);
            pepe.Play(pepeFishedState);
        }

        (line.root, line.tip) = (fishedTip, landed.Transform);
        SoundManager.Instance.PlaySE("Splash");
        GameController.Instance.VibrationNope();
        cameraScrollController.ScrollTo(new Vector3(0, fishedTip.Position.Y, 0), 0.5f, () => Judge(size));
    }

    private void Judge(int size)
    {
        if (size < CompleteSize)
        {
            Level.FailAfter($"Landed{size}");
        }
        else
        {
            Level.CompleteAfter($"Landed{size}");
        }
    }
}
