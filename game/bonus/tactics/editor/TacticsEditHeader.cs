using System.Globalization;

namespace Tamsel.StageEditor;

/// <summary>The top of the editor: the number of the stage with its keys, the size of the board, and the ways to and from the file.</summary>
public sealed class TacticsEditHeader : SceneComponent
{
    /// <summary>The first one stands for <see cref="MinSide"/>. The chosen one cannot be pressed.</summary>
    public List<Button> sizeXButtons = [];
    public List<Button> sizeYButtons = [];
    public Label levelInputField = null!;

    /// <summary>The colour of a chosen size.</summary>
    public Color chosenColor;

    private const int MinSide = 3;
    private const int MaxDigits = 4;

    private static TacticsGameStageEditor Editor => TacticsGameStageEditor.Instance;

    /// <summary>The number that was typed, or 0.</summary>
    public int Stage() => int.TryParse(levelInputField.Text, CultureInfo.InvariantCulture, out int stage) ? stage : 0;

    public void UpdateSizeXButton(int n) => Choose(sizeXButtons, n);

    public void UpdateSizeYButton(int n) => Choose(sizeYButtons, n);

    public void OnPressUpdateButton() => Editor.UpdateSize(new Cell(ChosenOf(sizeXButtons), ChosenOf(sizeYButtons)));

    public void OnPressDigitButton(int digit) => levelInputField.Text += levelInputField.Text.Length < MaxDigits ? $"{digit}" : "";

    public void OnPressBackspaceButton() => levelInputField.Text = levelInputField.Text is [.. var rest, _] ? rest : "";

    public void OnPressLoadButton() => Editor.Attempt(Editor.LoadFile);

    public void OnPressPublishButton() => Editor.Attempt(Editor.Publish);

    private static int ChosenOf(List<Button> row) => MinSide + Math.Max(0, row.FindIndex(button => !button.Interactable));

    private void Choose(List<Button> row, int side)
    {
        foreach ((int i, Button button) in row.Index())
        {
            button.Interactable = MinSide + i != side;
            button.Get<Image>()!.Color = button.Interactable ? Color.White : chosenColor;
        }
    }
}
