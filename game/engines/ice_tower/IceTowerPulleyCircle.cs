using Platform.Sounds;

namespace Tamsel;

/// <summary>A wheel that blue fire freezes and red fire thaws. Its pulley stands still while either of its wheels is frozen. It announces
/// "FrozenLevel" if the tables are stopped before they have moved apart, and "Scorched" for red fire on a free wheel.</summary>
public sealed class IceTowerPulleyCircle : FireballTarget
{
    public Pulley pulley = null!;
    public SpriteRenderer sr = null!;
    public SceneObject ice = null!;
    public Sound freezeSound = null!;
    public Sound fireSound = null!;
    public IceTowerPulleyCircle other = null!;

    /// <summary>For each unit of rope.</summary>
    private const float TurnDegrees = 60;

    public bool IsFreezing { get; private set; }

    public override void Hit(Fireball fireball)
    {
        Level level = GameController.Instance.level;
        if (fireball.type == (IsFreezing ? Fireball.Red : Fireball.Blue))
        {
            IsFreezing = ice.Active = !IsFreezing;
            sr.Color = new Color(1, 1, 1, IsFreezing ? 0.5f : 1);
            SoundManager.Instance.PlaySE(IsFreezing ? freezeSound : fireSound);
            if (IsFreezing && pulley.tableL.CurrentY == pulley.tableR.CurrentY)
            {
                level.Announce("FrozenLevel");
            }
        }
        else if (!IsFreezing)
        {
            level.Announce("Scorched");
        }

        pulley.IsFreezing = IsFreezing || other.IsFreezing;
    }

    protected override void FrameStep() => sr.Transform.LocalAngles = new Vector3(0, 0, pulley.tableL.CurrentY * TurnDegrees);
}
