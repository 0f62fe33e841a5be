namespace Tamsel;

/// <summary>Can be carried about, unless he has grown too big for that.</summary>
public sealed class Level18Knight : DragAndDropUnit
{
    public bool DisableDrag { get; set; }

    /// <summary>A big one reaches the golem from where he stands.</summary>
    public override bool Detect() => !DisableDrag && base.Detect();

    /// <summary>Two fingers do not drag him, they pull at him.</summary>
    public override bool UpdateDrag(Vector3 point, Vector3 offset) =>
        DisableDrag || InputManager.Instance.IsMultiTouch || base.UpdateDrag(point, offset);
}
