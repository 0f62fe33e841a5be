/*
 * Gives a patient his dose and keeps his marks in place. GetMedicine starts a routine that locks
 * input, shows the particle, waits a second, and then lights him or calls GetWing or GetCrown of
 * the subclass. Last, the controller judges whether the dose went to the right one.
 */
using Platform.Sounds;
using Quorvik.Module;

namespace Tamsel;

/// <summary>Somebody who can be given a medicine. The sun lights everybody; what wing and crown do is his own affair.</summary>
public abstract class Level167Unit : DragAndDropOrderUnit
{
    /// <summary>What a medicine must touch.</summary>
    public BoxCollider medicineTargetCol = null!;
    public SceneObject lockOn = null!;
    public SceneObject sunlight = null!;
    public SceneObject particleTemplate = null!;
    public Sound medicineSound = null!;
    public Transform center = null!;

    /// <summary>
    /// The active state of the sunlight object is the only record of being lit; aiming, guards and
    /// announcements depend on it.
    /// </summary>
    public bool IsLighten => sunlight.Active;

    public abstract void GetCrown();

    public abstract void GetWing();

    public void GetMedicine(Level167Medicine medicine) => StartRoutine(CoGetMedicine(medicine));

    public void ShowLockOn(bool isShown)
    {
        lockOn.Transform.Position = center.Position;
        lockOn.Active = isShown;
    }

    /// <summary>
    /// Moves the marks along with the centre, so that they stay on a body that floats or wakes up.
    /// </summary>
    public void SetCenter(Vector3 point) => center.Position = lockOn.Transform.Position = sunlight.Transform.Position = point;

    private IEnumerator CoGetMedicine(Level167Medicine medicine)
    {
        level.SetInputState(false);
        GameController.Instance.ShowParticle(particleTemplate, center.Position);
        GameController.Instance.SoundAndVibration(medicineSound, Vibration.Mode.Pop);
        yield return 1f;
        if (medicine.sound is not null)
        {
            SoundManager.Instance.PlaySE(medicine.sound);
        }

        level.SetInputState(true);
        switch (medicine.type)
        {
            case Level167Medicine.Type.Sun:
                sunlight.Transform.Position = center.Position;
                sunlight.Active = true;
                break;
            case Level167Medicine.Type.Wing:
                GetWing();
                break;
            // A type added to the enum would act as a crown here, while CheckDose would judge it
            // as a sun.
            default:
                GetCrown();
                break;
        }

        medicine.controller.CheckDose(medicine.type, this);
    }
}
