/*
 * Runs the false hint button, the popup behind it and the end of the level. The ghost calls
 * ShowDummyButton, which swaps the video button for the dummy; a press on the dummy opens the
 * popup, and a press on the key in it swaps the buttons back and hands the key to the King. His
 * drop at the door then calls Complete.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>The ghost hides the key in a hint of its own making.</summary>
public sealed class Level250Controller : SceneComponent
{
    public Level250DummyHintButton dummyHintButton = null!;
    public Level250King king = null!;
    public SceneObject keyPopup = null!;
    public Label popupTitle = null!;
    public SimpleAnimationController doorAnim = null!;
    public Canvas dummyCanvas = null!;

    private const int PopupTitleId = 6000;

    private static Level level => GameController.Instance.level;

    public void ShowDummyButton()
    {
        UIManager.Instance?.HideVideoButton();
        dummyHintButton.Show();
    }

    public void HideDummyButton()
    {
        UIManager.Instance?.ShowVideoButton();
        dummyHintButton.Hide();
    }

    public void OnPressDummyButton()
    {
        SoundManager.Instance.PlaySE("Solved2");
        MessageManager.Instance.SetMessage(popupTitle, PopupTitleId);
        keyPopup.Active = true;
    }

    /// <summary>
    /// The dummy button stays, so the popup can be opened again until the key is taken.
    /// </summary>
    public void OnPressClose()
    {
        SoundManager.Instance.PlaySE("Close");
        keyPopup.Active = false;
    }

    public void OnPressKey()
    {
        SoundManager.Instance.PlaySE("Solved");
        keyPopup.Active = false;
        HideDummyButton();
        king.GetKey();
    }

    public void Complete() => StartRoutine(CoComplete());

    protected override void StartStep() => dummyCanvas.Camera = World.Camera;

    private IEnumerator CoComplete()
    {
        level.SetInputState(false);
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE("Solved2");
        // Kept in a local so that both placements use one point: he stands 2 units below it for a
        // second, then on it.
        Vector3 sill = king.doorCol.Transform.Position;
        king.Transform.Position = sill - new Vector3(0, 2, 0);
        // Undoes what GetKey did to his arms, so the default arm has to come back as the key goes.
        king.key.Enabled = king.armL.Enabled = false;
        king.armDefault.Active = true;
        SoundManager.Instance.PlaySE("DoorClose");
        doorAnim.PlayAnimSimple("Open", isHandleInputState: false);
        yield return 1f;
        king.Transform.Position = sill;
        king.dead.Dead(1, 0, isSetInactive: false);
        yield return 1f;
        level.CompleteAfter("Astray");
    }
}
