namespace Tamsel;

/// <summary>The slot in which a laser is charged, with its gauge and button.</summary>
public sealed class DefenseGameLaserSpawner : DefenseGameGrid
{
    /// <summary>The seconds in which the gauge rises.</summary>
    public const float ChargeTime = 0.5f;

    public Image gauge = null!;
    public Button button = null!;
    public BonusDefenseGame bonusDefenseGame = null!;

    /// <summary>The charges so far.</summary>
    public int val { get; private set; }

    public void OnPressButton() => bonusDefenseGame.OnPressLaserAddButton();

    public void ShowButton(bool on) => (button.Object.Active, button.Interactable) = (on, true);

    /// <summary>While the gauge rises, the button cannot be pressed.</summary>
    public void SetVal(int val, bool isAnim)
    {
        StopAllRoutines();
        int before = this.val;
        this.val = val;
        if (isAnim)
        {
            button.Interactable = false;
            StartRoutine(GameController.Instance.CoTimeAction(ChargeTime, t => Fill(float.Lerp(before, val, MathF.Min(t, 1)))));
        }
        else
        {
            Fill(val);
        }
    }

    private void Fill(float charges) => gauge.FillAmount = charges / DefenseGameRules.SpawnTurn;
}
