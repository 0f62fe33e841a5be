using Platform.Sounds;

namespace Tamsel;

/// <summary>The sky, in which one star of the spell is missing. The star with the id 0 lights the others, and once it hangs in its place, the closed
/// figure casts the spell.</summary>
public sealed class Level329LineDrawer : ConstellationDrawer
{
    public Level329Controller controller = null!;

    /// <summary>The missing star, hidden until Patrick has shot it into the sky.</summary>
    public Level329Star FinalStar = null!;

    /// <summary>The part of the sky where it belongs.</summary>
    public CircleCollider starDetectRange = null!;

    /// <summary>Heard at each star that lights up.</summary>
    public Sound spConnectSound = null!;

    private bool enableCreateStar;
    private bool isMakingStar;
    private int lastSnapCount;

    public void ShowFinalStar(Vector3 pt)
    {
        enableCreateStar = starDetectRange.Contains(pt);
        FinalStar.Object.Active = true;
        FinalStar.Transform.Position = enableCreateStar ? starDetectRange.Transform.Position : pt; // it settles in the middle of its place
        if (!snapPoints.Contains(FinalStar))
        {
            snapPoints.Add(FinalStar);
        }

        enableCreateStar = starDetectRange.Contains(pt);
        FinalStar.ShowParticle(enableCreateStar);
    }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        isMakingStar = false;
        lastSnapCount = currentSnapPoints.Count;
        if (lastSnapCount > 0)
        {
            controller.DisableScroll(true);
            if (enableCreateStar && currentSnapPoints[0].id == 0)
            {
                SetMakingStar();
            }
        }
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        bool isOver = base.UpdateDrag(point, offset);
        if (currentSnapPoints.Count > lastSnapCount)
        {
            if (isMakingStar)
            {
                Light(currentSnapPoints[^1], true);
            }
            else if (currentSnapPoints[^1].id == 0)
            {
                SetMakingStar();
            }

            lastSnapCount = currentSnapPoints.Count;
        }

        return isOver;
    }

    public override void EndDrag()
    {
        if (points.Count > 0)
        {
            controller.DisableScroll(false);
        }

        base.EndDrag();
        if (enableCreateStar && IsComplete())
        {
            IsInactive = true;
            controller.SetFinalMode();
            return;
        }

        AnnounceMiss();
        snapPoints.ForEach(star => Light(star, false));
        ClearLine();
        snapSound = null;
    }

    private static void Light(LineSnapPoint star, bool on) => ((Level329Star)star).ShowLightStar(on);

    private void SetMakingStar()
    {
        isMakingStar = true;
        currentSnapPoints.ForEach(star => Light(star, true));
        snapSound = spConnectSound;
    }
}
