namespace Tamsel.StageEditor;

/// <summary>A tile of the editor's board, with what stands on it and the hearts that the friends take there.</summary>
public sealed class TacticsEditBoardChip : SceneComponent
{
    public Cell pos;

    /// <summary>Shows a hole or a rock.</summary>
    public TacticsEditUnitButton unitButton = null!;
    public TacticsEditUnitButton unitButtonEnemy = null!;
    public TacticsEditUnitButton unitButtonPlayer = null!;

    /// <summary>Lies on a badge, which is shown with it.</summary>
    public Label text = null!;
    public SceneObject highlight = null!;

    /// <summary>A foe and the friend who takes his tile stand so far to each side.</summary>
    public float sharedOffset = 17;

    private const float HighlightTime = 0.5f;

    public int damage { get; private set; }

    private static TacticsGameStageEditor Editor => TacticsGameStageEditor.Instance;

    public void OnPressButton() => Editor.OnPressBoardChip(this);

    public void Show(TacticsEditUnitInfo? player, TacticsEditUnitInfo? other)
    {
        unitButtonPlayer.Show(player);
        unitButtonEnemy.Show(other?.type == TacticsEditUnitInfo.Type.Enemy ? other : null);
        unitButton.Show(other?.type == TacticsEditUnitInfo.Type.Obstacle ? other : null);
        UpdateViewState();
    }

    public void ShowDamage(int hearts) => (damage, text.Text, text.Object.Parent!.Active) = (hearts, $"{hearts}", hearts > 0);

    public void UpdateViewState()
    {
        unitButtonEnemy.Object.Active = Editor.IsShowEnemy && unitButtonEnemy.IsUnit;
        unitButtonPlayer.Object.Active = Editor.IsShowPlayer && unitButtonPlayer.IsUnit;
        Vector2 aside = new(unitButtonEnemy.Object.Active && unitButtonPlayer.Object.Active ? sharedOffset : 0, 0);
        (unitButtonEnemy.Transform.Area.AnchoredPosition, unitButtonPlayer.Transform.Area.AnchoredPosition) = (-aside, aside);
    }

    /// <summary>A tile outside the board is hidden, and does not flash.</summary>
    public void ShowHighlight()
    {
        if (Object.Active)
        {
            StopAllRoutines();
            StartRoutine(CoHighlight());
        }
    }

    protected override void DisableStep() => highlight.Active = false;

    private IEnumerator CoHighlight()
    {
        highlight.Active = true;
        yield return HighlightTime;
        highlight.Active = false;
    }
}
