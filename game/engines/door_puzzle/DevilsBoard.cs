using Platform.Sounds;

namespace Tamsel;

/// <summary>A stand with a sleeping eye, which opens when its puzzle is solved.</summary>
public sealed class DevilsBoard : DoorPuzzleStand
{
    public SceneObject closedEye = null!;
    public SceneObject openedEye = null!;
    public SceneObject effect = null!;
    public Sound openEyeSound = null!;
    public Sound effectSound = null!;

    public IEnumerator CoComplete()
    {
        SoundManager.Instance.PlaySE(effectSound);
        effect.Active = true;
        yield return 0.5f;
        SoundManager.Instance.PlaySE(openEyeSound);
        (closedEye.Active, openedEye.Active) = (false, true);
        yield return 2f;
        yield return null;
    }
}
