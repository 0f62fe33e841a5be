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
            StartRoutine(CoUpdateGauge(before, val, ChargeTime));
        }
        else
        {
            Fill(val);
        }
    }

    private IEnumerator CoUpdateGauge(int startVal, int endVal, float time) =>
        GameController.Instance.CoTimeAction(time, t => Fill(float.Lerp(startVal, endVal, MathF.Min(t, 1))));

    private void Fill(float charges) => gauge.FillAmount = charges / DefenseGameRules.SpawnTurn;
}
