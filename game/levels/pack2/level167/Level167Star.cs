namespace Tamsel;

/// <summary>A star in the dark, found by a light that comes close. An Abel who has flown there stays in the air.</summary>
public sealed class Level167Star : Star
{
    public List<SceneObject> targetLights = [];
    public float detectLen = 1;

    /// <summary>The glint that gives it away.</summary>
    public SceneObject shining = null!;

    private bool isFound;

    protected override void FrameStep()
    {
        foreach (SceneObject light in targetLights)
        {
            if (!isFound && light.ActiveInScene && Vector3.Distance(light.Transform.Position, Transform.Position) <= detectLen)
            {
                isFound = true;
                SetMaskInteraction(MaskMode.None);
                StartAction(0, null);
                shining.Active = false;
                light.GetAbove<Level167AbelArrow>()?.Cheer();
            }
        }
    }
}
