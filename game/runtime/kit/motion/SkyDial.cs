namespace Tamsel;

/// <summary>The rule of every sky that is turned like a dial: a finger that goes to the right turns it clockwise.</summary>
public sealed class SkyDial
{
    /// <summary>Degrees for each unit that the finger goes sideways.</summary>
    private const float rotateRatio = 4;

    /// <summary>A frame's way below this is only a finger's trembling.</summary>
    private const float Creep = 0.03f;

    private Vector3 lastPoint;
    private bool isRotate;

    public void Grab(Vector3 point) => lastPoint = point;

    /// <summary>Turns the sky by the way that the finger has gone. Returns whether that was the first turn of all, which is felt.</summary>
    public bool Turn(Transform sky, Vector3 point)
    {
        float dx = point.X - lastPoint.X;
        if (dx == 0 || float.IsNaN(dx))
        {
            return false;
        }

        sky.LocalAngles -= new Vector3(0, 0, dx * rotateRatio);
        if (MathF.Abs(dx) > Creep)
        {
            SoundManager.Instance.KeepSEPlaying("TurnSky");
        }

        lastPoint = point;
        if (isRotate)
        {
            return false;
        }

        isRotate = true;
        GameController.Instance.VibrationPop();
        return true;
    }
}
