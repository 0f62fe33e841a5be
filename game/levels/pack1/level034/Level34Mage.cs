using Platform.Sounds;
using Quorvik.Module;

namespace Tamsel;

/// <summary>Gordon has one ice spell. It freezes who stands in its ring, and who stands in the lake once there is one.</summary>
public sealed class Level34Mage : Spellcaster
{
    public SceneObject iceParticleTemplate = null!;
    public BoxCollider targetArea = null!;
    public List<Level34Enemy> enemies = [];
    public Button iceButton = null!;
    public Sound iceSound = null!;
    public BoxCollider lakeArea = null!;

    /// <summary>It is hidden until the first drop has fallen.</summary>
    public SpriteRenderer lakeSprite = null!;
    public Color icedColor;
    public Level34RainCloud rainCloud = null!;

    public void OnPressIceButton()
    {
        Cast(iceButton, Vibration.Mode.Nope);
        GameController.Instance.ShowParticle(iceParticleTemplate, targetArea.Transform.Position);
        SoundManager.Instance.PlaySE(iceSound);
        rainCloud.StopRaining();

        List<Level34Enemy> frozen = enemies.FindAll(enemy => IsReached(enemy.Transform.Position));
        frozen.ForEach(enemy => enemy.Dead());
        if (frozen.Count < enemies.Count)
        {
            StartRoutine(CoFailed());
            return;
        }

        lakeSprite.Color = icedColor;
        StartRoutine(CoComplete());
    }

    private bool IsReached(Vector3 feet) => targetArea.Bounds.Contains(feet) || (lakeSprite.Object.Active && lakeArea.Bounds.Contains(feet));
}
