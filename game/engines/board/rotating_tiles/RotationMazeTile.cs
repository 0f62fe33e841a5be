namespace Tamsel;

/// <summary>A picture on a <see cref="RotationMaze"/>, drawn as it lies at a rotation of 0. Rotations are degrees clockwise: 0, 90, 180 or 270.</summary>
public sealed class RotationMazeTile : SceneComponent
{
    public Cell Pos;

    /// <summary>Anything but 0 says that it looks the same after a half turn.</summary>
    public int id;

    public int rot;
    public int answerRot;

    /// <summary>Degrees a frame.</summary>
    private const int rotationSpeed = 15;

    /// <summary>The shown angle and the one it turns to, counter-clockwise like all angles of a scene.</summary>
    private float currentRot;
    private float targetRot;

    private SpriteRenderer sprite = null!;

    /// <summary>Turns it at once.</summary>
    public void SetRatation(int rot)
    {
        this.rot = rot;
        currentRot = targetRot = -rot;
        ShowAngle();
    }

    /// <summary>A quarter turn clockwise, also on top of one that is still being shown.</summary>
    public void Rotate()
    {
        rot = (rot + 90) % 360;
        targetRot -= 90;
        sprite.Order = 1;
    }

    public bool CheckAnswer() => id == 0 ? rot == answerRot : rot % 180 == answerRot % 180;

    protected override void CreateStep()
    {
        sprite = Get<SpriteRenderer>()!;
        SetRatation(rot);
    }

    protected override void FrameStep()
    {
        if (currentRot > targetRot)
        {
            currentRot -= rotationSpeed;
            ShowAngle();
            if (currentRot <= targetRot)
            {
                SetRatation(rot);
                sprite.Order = 0;
            }
        }
    }

    private void ShowAngle() => Transform.LocalAngles = new Vector3(0, 0, currentRot);
}
