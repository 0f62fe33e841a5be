namespace Tamsel.StageEditor;

/// <summary>Shows one entry: in the palette, in the row of moves, or on a tile.</summary>
public sealed class TacticsEditUnitButton : SceneComponent
{
    public TacticsEditUnitInfo info = new();
    public Image image = null!;

    /// <summary>The strength of a friend who takes more than one heart.</summary>
    public Label text = null!;

    /// <summary>Lies on a heart, which only foes show.</summary>
    public Label textHearts = null!;
    public SceneObject selector = null!;

    private const int ImagesPerType = 6;

    public bool IsUnit { get; private set; }

    private static TacticsGameStageEditor Editor => TacticsGameStageEditor.Instance;

    /// <param name="entry">Without one the button is hidden.</param>
    public void Show(TacticsEditUnitInfo? entry)
    {
        info = entry ?? new TacticsEditUnitInfo();
        UpdateView();
    }

    public void UpdateView()
    {
        Object.Active = IsUnit = info.type != TacticsEditUnitInfo.Type.None;
        image.Sprite = info.type is TacticsEditUnitInfo.Type.None or TacticsEditUnitInfo.Type.Eraser
            ? Editor.unitImages[^1]
            : Editor.unitImages[(((int)info.type - 1) * ImagesPerType) + info.id - 1];
        text.Text = info is { IsPlayer: true, IsPrincess: false, attack: > 1 } ? $"{info.attack}x" : "";
        (textHearts.Text, textHearts.Object.Parent!.Active) = ($"{info.id}", info.type == TacticsEditUnitInfo.Type.Enemy);
    }

    public void Select(bool isOn) => selector.Active = isOn;

    public void OnPressInPalette() => Editor.OnPressUnitSelectButton(this);

    public void OnPressInList() => Editor.OnPressPlayerListButton(this);
}
