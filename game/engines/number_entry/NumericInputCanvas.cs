namespace Tamsel;

/// <summary>The popup in which a number is dialled. Whoever has opened it hears only of OK.</summary>
public sealed class NumericInputCanvas : VexaPopup
{
    /// <summary>The digits, from left to right.</summary>
    public List<NumericInput> numericInputs = [];

    public int Num() => numericInputs.Aggregate(0, (number, digit) => (number * 10) + digit.Num);

    public void OnPressCloseButton()
    {
        SoundManager.Instance.PlaySE("Select");
        Hide();
    }

    public void OnPressCancelButton()
    {
        SoundManager.Instance.PlaySE("Cancel");
        callback = null;
        Hide();
    }

    /// <summary>Who backs out has not answered.</summary>
    protected override void OnBackKeyPressed() => OnPressCancelButton();
}
