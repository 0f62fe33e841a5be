/*
 * Watches two touches in each frame until the map is torn. The first frame with both records their
 * horizontal distance and whether each lies on its own half; if so, spreading them far enough
 * calls Tear, which moves the halves apart and makes them draggable in place of the whole. The
 * halves later ask here for sorting orders and report their joining through Complete.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>The whole map, which tears when a finger on each half pulls it apart.</summary>
public sealed class Level286MapController : DragAndDropUnit
{
    public Level286Controller controller = null!;
    public SceneObject connectingEffect = null!;
    public SceneObject closeButton = null!;
    public Level286Map mapL = null!;
    public Level286Map mapR = null!;

    /// <summary>The tear in the map that the knight holds.</summary>
    public SceneObject chartTear = null!;

    private const float detectLength = 2.5f;
    private const float TornShift = 0.5f;

    private bool isMultiTouching;
    private bool isPulling;
    private float startLen;
    private int currentOrder;

    public bool IsTorn { get; private set; }

    /// <summary>
    /// Grows by 3 per call, 3 then 6 then 9, so the half grabbed last gets the highest order.
    /// </summary>
    public int GetOrder() => currentOrder += 3;

    public void Complete() => controller.CompleteWorld();

    /// <summary>One finger does not move it.</summary>
    public override bool UpdateDrag(Vector3 point, Vector3 offset) => false;

    protected override void FrameStep()
    {
        InputManager input = InputManager.Instance;
        // Losing a touch forgets the start, so the next pull is measured afresh.
        if (IsTorn || level.disableInput || !input.IsMultiTouch)
        {
            isMultiTouching = isPulling = false;
            return;
        }

        Vector3 first = input.WorldTouchPosition with { Z = 0 };
        Vector3 second = input.ToWorldPoint(input.SecondTouchPosition) with { Z = 0 };
        (Vector3 left, Vector3 right) = first.X < second.X ? (first, second) : (second, first);
        if (!isMultiTouching)
        {
            (isMultiTouching, startLen) = (true, right.X - left.X);
            isPulling = mapL.col!.Bounds.Contains(left) && mapR.col!.Bounds.Contains(right);
        }

        // Only the growth counts: fingers that start 1.0 apart must reach 3.5.
        if (isPulling && right.X - left.X - startLen >= detectLength)
        {
            Tear();
        }
    }

    private void Tear()
    {
        IsInactive = IsTorn = chartTear.Active = true;
        level.PlaySEInList("Tear");
        level.Announce("Torn");
        mapL.Transform.Position -= Vector3.UnitX * TornShift;
        mapR.Transform.Position += Vector3.UnitX * TornShift;
        mapL.SetTorn();
        mapR.SetTorn();
        GameController.Instance.SoundAndVibration("Solved", Vibration.Mode.Nope);
    }
}
