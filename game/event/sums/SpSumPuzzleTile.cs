/*
 * Shows one number of the puzzle with a lit or unlit background, the unlit one raised by a small
 * offset; a fixed number is lit from the moment it is fixed.
 */
namespace Tamsel;

/// <summary>A number of a <see cref="SpSumPuzzle"/>, which may be negative or fixed.</summary>
public sealed class SpSumPuzzleTile : SumPuzzleTile
{
    public SceneObject fixedIcon = null!;

    private const float UnlitOffset = 0.05f;

    public bool IsFixed { get; private set; }

    public void Init(SpSumPuzzle controller, Cell cell, int num)
    {
        (Pos, Num) = (cell, num);
        Init(controller);
    }

    public void Fix()
    {
        fixedIcon.Active = IsOn = IsFixed = true;
        UpdateView();
    }

    public override void UpdateView()
    {
        bg.Sprite = IsOn ? controller.tileOn : controller.tileOff;
        // There is no picture for 0: 3 takes NumOnSprites[2], and -3 takes minusImages[2].
        image.Sprite = Num < 0 ? ((SpSumPuzzle)controller).minusImages[-Num - 1] : controller.NumOnSprites[Num - 1];
        image.Transform.LocalPosition = new Vector3(0, IsOn ? 0 : UnlitOffset, 0);
    }
}
