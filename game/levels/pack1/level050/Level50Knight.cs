namespace Tamsel;

/// <summary>Abel, who is dragged round a wall to the door. Left of the wall or beyond it the ork sees him, unless he is blind.</summary>
public sealed class Level50Knight : MultiTouchUnit
{
    public BoxCollider wallCol = null!;

    /// <summary>How far he keeps from the wall.</summary>
    public float hitRadius = 1;

    /// <summary>Its y lets him come so much nearer to the wall from below and from above.</summary>
    public Vector2 hitOffset;

    public Level50Ork ork = null!;
    public BoxCollider doorCol = null!;

    private Vector3 draggingOffset;
    private Vector3 lastPoint;
    private bool isFinished;

    public override void TouchDown(int fingerId, Vector3 point)
    {
        if (Follow(fingerId))
        {
            draggingOffset = Transform.Position - point;
            lastPoint = level.AdjustPosition(this, Transform.Position);
            PlayAnim("Sneak");
        }
    }

    public override void TouchMove(int fingerId, Vector3 point)
    {
        if (Follow(fingerId) && !isFinished)
        {
            int row = (int)lastPoint.Y;
            Transform.Position = lastPoint = CheckHitWall(level.AdjustPosition(this, point + draggingOffset));
            if (row != (int)lastPoint.Y)
            {
                level.SortUnits(); // he passes behind the hedge and the ork
            }

            if (CheckOrkFound(lastPoint))
            {
                GameOver();
            }
        }
    }

    public override void TouchUp(int fingerId, Vector3 point)
    {
        if (fingerId != currentFingerId || isFinished)
        {
            return;
        }

        base.TouchUp(fingerId, point);
        if (IsIntersects(doorCol))
        {
            isFinished = IsInactive = true;
            Object.Active = false;
            GameController.Instance.VibrationPop();
            level.CompleteAfter("Solved");
        }
        else
        {
            GoHome();
            PlaySound("Reset");
        }
    }

    /// <summary>A dialog takes his finger away without lifting it; he must not be left standing in the open.</summary>
    public override void TouchUpAll()
    {
        base.TouchUpAll();
        if (!isFinished)
        {
            GoHome();
        }
    }

    public void GameOver()
    {
        isFinished = IsInactive = true;
        ork.Angry();
        level.FailAfter("Seen");
    }

    public bool CheckOrkFound(Vector3 p) => !ork.IsBlind && (p.X < wallCol.Bounds.Min.X || p.Y > wallCol.Bounds.Max.Y);

    /// <summary>Stops a step from below, from above or from the left at the wall.</summary>
    public Vector3 CheckHitWall(Vector3 p)
    {
        (Vector3 min, Vector3 max) = (wallCol.Bounds.Min, wallCol.Bounds.Max);
        float gap = hitRadius - hitOffset.Y;
        if (min.X <= p.X && p.X <= max.X)
        {
            if (lastPoint.Y < p.Y && lastPoint.Y <= min.Y)
            {
                p.Y = MathF.Min(p.Y, min.Y - gap);
            }
            else if (lastPoint.Y > p.Y && lastPoint.Y >= max.Y)
            {
                p.Y = MathF.Max(p.Y, max.Y + gap);
            }
        }

        if (min.Y <= p.Y && p.Y <= max.Y && lastPoint.X < p.X && lastPoint.X <= max.X)
        {
            p.X = MathF.Min(p.X, min.X - hitRadius);
        }

        return p with { Z = 0 };
    }

    private void GoHome()
    {
        BackToDefaultPosition();
        level.SortUnits();
        PlayAnim("Hide");
    }
}
