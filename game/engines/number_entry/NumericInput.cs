using System.Globalization;

namespace Tamsel;

/// <summary>One digit of a <see cref="NumericInputCanvas"/>. It counts up and down, and round from 9 to 0.</summary>
public sealed class NumericInput : SceneComponent
{
    public Label textNum = null!;
    public int Num;

    /// <param name="dir">1 or -1.</param>
    public void OnPressButton(int dir)
    {
        Num = (Num + dir + 10) % 10;
        UpdateView();
        SoundManager.Instance.PlaySE("Switch2");
    }

    protected override void StartStep() => UpdateView();

    private void UpdateView() => textNum.Text = Num.ToString(CultureInfo.InvariantCulture);
}
