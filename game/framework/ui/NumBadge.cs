using System.Globalization;

namespace Quorvik.UI;

/// <summary>A small count on a corner of something. It hides when there is nothing to count.</summary>
public sealed class NumBadge : SceneComponent
{
    public Label? textNum;

    public void SetNumber(int num)
    {
        Object.Active = num > 0;
        textNum!.Text = num.ToString(CultureInfo.InvariantCulture);
    }
}
