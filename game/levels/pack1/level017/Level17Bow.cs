namespace Tamsel;

/// <summary>The bow on its way to the customer. Without a coin he has to give it back.</summary>
public sealed class Level17Bow : DragInstanceUnit
{
    public SimpleAnimationController merchantAnim = null!;

    /// <summary>What the customer can pay with.</summary>
    public SceneObject coin = null!;

    public bool HasCoin { get; set; }

    public override void EndDrag()
    {
        IsDragging = false;
        if (targetAnimController?.Get<BoxCollider>() is not { } customer || !IsIntersects(customer))
        {
            HideAndShowOriginal();
            return;
        }

        GameController.Instance.VibrationPop();
        targetAnimController.PlayAnim(HasCoin ? "Complete" : "Bow", AnimCallback, isHandleInputState: true);
        if (HasCoin)
        {
            coin.Active = false;
        }
        else
        {
            merchantAnim.PlayAnimSimple("Coin");
        }

        Object.Active = false;
    }

    public override void AnimCallback()
    {
        if (HasCoin)
        {
            LevelComplete();
        }
        else
        {
            HideAndShowOriginal();
        }
    }
}
