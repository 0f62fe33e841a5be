/*
 * Moves the camera from one marker to the other, each step put through OnWholePixel. The scroller
 * is looked up above this object, so the scene has to hang below it before SceneStart is called.
 */
namespace Tamsel;

/// <summary>The first closing scene: the camera travels along the terraces.</summary>
public sealed class Level161CompleteScene1 : SceneComponent
{
    public Transform cameraStartPos = null!;
    public Transform cameraTargetPos = null!;

    public void SceneStart(float time)
    {
        CameraScrollController scroller = Object.GetAbove<CameraScrollController>()!;
        StartRoutine(GameController.Instance.CoTimeAction(time, t =>
            scroller.SetPos(scroller.OnWholePixel(Vector3.Lerp(cameraStartPos.Position, cameraTargetPos.Position, t)))));
    }
}
