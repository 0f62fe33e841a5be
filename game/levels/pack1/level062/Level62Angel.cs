namespace Tamsel;

/// <summary>A stone angel who is carried from her break to her own button.</summary>
public sealed class Level62Angel : DragAndDropUnit
{
    public int id;
    public BoxCollider targetButtonCol = null!;
    public Level62Gate gate = null!;

    /// <summary>Plays "Sit" and "Default", and "Refuse" after she was offered the other button.</summary>
    public SimpleAnimationController anim = null!;
    public SceneObject shadow = null!;

    public override void EndDrag()
    {
        bool isSeated = IsIntersects(targetButtonCol);
        bool isRefused = IsIntersects(gate.buttons[1 - id].Get<BoxCollider>()!);
        anim.PlayAnimSimple(isSeated ? "Sit" : isRefused ? "Refuse" : "Default", isHandleInputState: false);
        shadow.Active = !isSeated;
        if (isSeated)
        {
            Transform.Position = gate.sittingPositions[id].Position;
            gate.SetAngel(id);
        }
        else
        {
            BackToDefaultPosition();
            if (!gate.RemoveAngel(id) && !isRefused)
            {
                PlaySound("Reset");
            }
        }
    }
}
