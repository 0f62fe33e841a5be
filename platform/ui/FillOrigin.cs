namespace Platform.UI;

/// <summary>Where a picture begins that is only seen in part. Round is clockwise from the top.</summary>
public enum FillOrigin
{
    Left,
    Right,
    Bottom,
    Top,
    Round,
}
