namespace Quorvik.Module;

/// <summary>On a panel, close-up or puzzle that a level opens: while it is shown, the back key closes it and does not ask to leave.</summary>
public sealed class BackKeyCloser : SceneComponent, IBackKeyTarget
{
    /// <summary>What its own close button calls.</summary>
    public Call close = null!;

    void IBackKeyTarget.OnBackKey() => close.Run();
}
