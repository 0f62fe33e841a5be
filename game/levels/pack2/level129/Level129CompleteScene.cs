/*
 * Draws the camera back from a close, lowered view, set in StartStep, to the size it had before,
 * and then ends the level with the headline.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>The closing scene. It begins close to Abel, and then shows what is left of the kingdom.</summary>
public sealed class Level129CompleteScene : SceneComponent
{
    private const float startSize = 2.74f;
    private const float startCamY = -1.12f;
    private const int Headline = 3001;

    private float endSize;

    public void StartComplete() => StartRoutine(CoUpdate());

    protected override void StartStep()
    {
        // Must be read before ZoomOut(0) overwrites it, or the zoom would end where it begins.
        endSize = World.Camera.Size;
        ZoomOut(0);
    }

    private IEnumerator CoUpdate()
    {
        SoundManager.Instance.PlaySE("Shock");
        Get<ClipPlayer>()!.Play("NoLand");
        // float.Lerp does not stop at 1, so the cap keeps a larger t from zooming past endSize.
        yield return GameController.Instance.CoTimeAction(0.7f, t => ZoomOut(MathF.Min(t, 1)));
        GameController.Instance.level.CompleteDark(Headline);
    }

    private void ZoomOut(float share)
    {
        Camera camera = World.Camera;
        camera.Size = float.Lerp(startSize, endSize, share);
        camera.Transform.Position = new Vector3(0, float.Lerp(startCamY, 0, share), camera.Transform.Position.Z);
    }
}
