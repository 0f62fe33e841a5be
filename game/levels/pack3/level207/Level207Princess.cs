namespace Tamsel;

/// <summary>Charlotte before a sealed door. When its puzzle is solved she can be led through it.</summary>
public sealed class Level207Princess : DragAndDropOrderUnit
{
    /// <summary>Has the states "Joy" and "Surprise".</summary>
    public SimpleAnimationController anim = null!;

    /// <summary>The doorway and what happens in it. A room in which she only watches leaves them out.</summary>
    public BoxCollider? doorCol;
    public Level207Controller? controller;
    public NoiseDead dead = null!;

    private bool isPuzzleCleared;

    public void PuzzleCleared()
    {
        anim.PlayAnimSimple("Joy", isHandleInputState: false);
        isPuzzleCleared = true;
    }

    public override void EndDrag()
    {
        if (isPuzzleCleared && !level.IsPausing && doorCol is not null && IsIntersects(doorCol))
        {
            IsDragging = false;
            controller!.ExitDoor();
        }
        else
        {
            base.EndDrag();
        }
    }
}
