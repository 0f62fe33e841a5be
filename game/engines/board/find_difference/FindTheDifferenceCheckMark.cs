namespace Tamsel;

/// <summary>One place in the row that counts the differences found.</summary>
public sealed class FindTheDifferenceCheckMark : SceneComponent
{
    public SceneObject iconOn = null!;
    public SceneObject iconOff = null!;

    public void SetOn(bool on) => (iconOn.Active, iconOff.Active) = (on, !on);
}
