namespace Tamsel;

/// <summary>Sends the raft of an <see cref="RCPController"/> over. It points to the other bank, and is there only while somebody is aboard.</summary>
public sealed class RCPButton : Unit
{
    public RCPController controller = null!;

    public override bool Detect()
    {
        controller.StartMove();
        return true;
    }

    public void UpdateView()
    {
        Transform.LocalAngles = new Vector3(controller.raft.IsOtherSide ? 180 : 0, 0, 0);
        if (controller.raft.weight > 0)
        {
            Show();
        }
        else
        {
            Hide();
        }
    }

    public void Show() => Object.Active = true;

    public void Hide() => Object.Active = false;
}
