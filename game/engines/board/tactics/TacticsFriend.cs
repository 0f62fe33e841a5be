namespace Tamsel;

/// <summary>Who a <see cref="TacticsUnit"/> on the same object is, and how his blow looks and sounds. The templates TacticsAbel to
/// TacticsCharlotte bring it along.</summary>
public sealed class TacticsFriend : SceneComponent
{
    public TacticsPlayerData.Type id;
    public SimpleAnimationController anim = null!;

    /// <summary>Seconds from the drop until the blow lands, and until it is heard and sets out.</summary>
    public float timeToAttack = 0.5f;
    public float timeToAttackSound = 0.2f;

    /// <summary>Flies in each direction of the blow. It is drawn flying to the right. Charlotte has none.</summary>
    public SceneObject? missile;

    /// <summary>Is shown on each foe that is hit.</summary>
    public SceneObject attackEffect = null!;
    public string attackSound = "Attack";

    /// <summary>The picture of his reach, shown while he waits in the reserve.</summary>
    public SceneObject card = null!;

    /// <summary>The badge of a friend who takes more than one heart.</summary>
    public SceneObject attackIcon = null!;
    public Label textAttack = null!;
}
