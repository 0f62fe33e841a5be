namespace Tamsel;

/// <summary>The wheel on which one hidden weight is dialled. The template BalanceWheel has its looks.</summary>
public sealed class MansionBalanceSpinner : NumericSpinner
{
    /// <summary>Shown when all wheels are right.</summary>
    public SceneObject onObject = null!;
    public MansionBalanceGameController controller = null!;
    public int AnswerNum;

    /// <summary>A wheel that begins on its answer is right without being turned; one that is still moving is not.</summary>
    public bool IsCorrect => !IsMoving && CurrentNum == AnswerNum;

    public override void OnFixed()
    {
        base.OnFixed();
        controller.CheckComplete();
    }

    public void SwitchOn() => onObject.Active = true;
}
