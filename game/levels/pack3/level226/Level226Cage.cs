using Quorvik.Module;

namespace Tamsel;

/// <summary>The cage that drops on Pepe in the doorway and is pulled up with him.</summary>
public sealed class Level226Cage : SceneComponent
{
    public Level226Pepe pepe = null!;

    /// <summary>Pepe in the cage. Kai flies to its position in the end.</summary>
    public SceneObject pepeCaptured = null!;

    /// <summary>Where it lands, and where it is lifted to.</summary>
    public Transform target1 = null!;
    public Transform target2 = null!;
    public SceneObject kai = null!;
    public SceneObject kaiSweat = null!;

    public void StartAction()
    {
        Object.Active = true;
        StartRoutine(CoAction());
    }

    private IEnumerator CoAction()
    {
        GameController game = GameController.Instance;
        Level level = game.level;
        level.SetInputState(false);
        SoundManager.Instance.StopBGM();
        level.PlaySEInList("Fall");
        yield return game.CoMove(Transform, target1.Position, 0.5f);
        game.SoundAndVibration("DoorClose", Vibration.Mode.Nope);
        (pepe.Object.Active, pepeCaptured.Active) = (false, true);
        level.Announce("Caught");
        yield return 0.5f;
        level.PlaySEInList("Quake");
        game.StartRoutine(game.CoMove(Transform, target2.Position, 3));
        yield return 2f;
        kai.Get<NoiseDead>()!.Appear(0.5f, 0);
        level.PlaySEInList("BirdVoice");
        yield return 0.5f;
        kaiSweat.Active = true;
        yield return 0.5f;
        kai.Transform.LocalAngles = new Vector3(0, 180, 0);
        level.PlaySEInList("Bird");
        game.StartRoutine(game.CoMove(kai.Transform, pepeCaptured.Transform.Position, 2));
        yield return 1f;
        level.CompleteWithDarkSound();
    }
}
