/*
 * Switches the daydream on and off together with the faces that answer it, and ends the puzzle
 * once Abel is in it. Level171King.Detect flips it through SwitchShow. While it shows,
 * Level171Abel tests himself against col and, when released there, calls SwichToAbel, which hands
 * over to the controller.
 */
namespace Tamsel;

/// <summary>The King's daydream of a wedding, and how the hall takes it.</summary>
public sealed class Level171Balloon : SceneComponent
{
    /// <summary>The groom of the dream, and who takes his place.</summary>
    public SceneObject bocco = null!;
    public SceneObject abel = null!;

    public BoxCollider col = null!;
    public SceneObject princess = null!;
    public SceneObject princessJoy = null!;
    public SceneObject princessAngry = null!;
    public SceneObject highlight = null!;
    public SceneObject king = null!;
    public SceneObject kingSurprise = null!;
    public SceneObject kingSmile = null!;
    public Level171Controller controller = null!;

    public bool IsShowing { get; private set; }

    public void SwitchShow()
    {
        IsShowing = !IsShowing;
        // princess is the inverse of princessAngry, so one of her two faces shows after each flip.
        Object.Active = princessAngry.Active = kingSmile.Active = IsShowing;
        princess.Active = !IsShowing;
        SoundManager.Instance.PlaySE(IsShowing ? "Denied" : "Switch");
    }

    public void ShowHighlight(bool isShown) => highlight.Active = isShown;

    public void SwichToAbel()
    {
        bocco.Active = princess.Active = princessAngry.Active = kingSmile.Active = king.Active = highlight.Active = false;
        abel.Active = princessJoy.Active = kingSurprise.Active = true;
        controller.Complete();
    }
}
