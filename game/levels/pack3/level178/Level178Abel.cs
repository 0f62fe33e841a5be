/*
 * Takes Abel through three stages: shaken out of his armour, dipped, and swallowed. UpdateDrag
 * counts the strokes of a shake until TakeoffArmor clears isArmor; EndDrag then picks the outcome
 * from where he is let go, with isArmor, isDipped and IsLitOpen as the shared state. Only a dip
 * without armour sets isDipped, which makes the cook eat him instead of attacking.
 */
using Platform.Sounds;

namespace Tamsel;

/// <summary>Abel as a dish: he is shaken out of his armour, dipped into the sauce and served to the cook.</summary>
public sealed class Level178Abel : DragAndDropUnit
{
    public bool isArmor;

    /// <summary>The pieces that fall off him.</summary>
    public SceneObject armors = null!;

    /// <summary>His two figures, with armour and without.</summary>
    public SceneObject knight = null!;
    public SceneObject abel = null!;
    public SceneObject sweat = null!;
    public SceneObject shadow = null!;
    public SceneObject sword = null!;

    /// <summary>The picture on the bare Abel that the dip replaces with <see cref="abelDipped"/>.</summary>
    public SpriteRenderer abelSprite = null!;
    public Sprite abelDipped = null!;
    public BoxCollider potCol = null!;
    public Sound dipSound = null!;
    public Level178Nisroch nisroch = null!;

    /// <summary>The sauce that runs off the armour.</summary>
    public NoiseDead armorDip = null!;
    public ClipPlayer princess = null!;

    /// <summary>Her state from the moment he is swallowed.</summary>
    public string princessFear = "Surprise";
    public Sound screamSound = null!;
    public SimpleAnimationController knightAnim = null!;
    public SimpleAnimationController abelAnim = null!;
    public ShakeController shake = null!;

    /// <summary>The shortest way of the finger that counts as a stroke of a shake.</summary>
    public float detectLen = 1;
    public int targetShakeCount = 10;

    private bool isDipped;
    private readonly Strokes strokes = new();
    private int shakeCount;

    /// <summary>
    /// Set by the lid once it has been slid off; until then a drop at the pot only announces that
    /// it is shut.
    /// </summary>
    public bool IsLitOpen { get; set; }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        strokes.Begin(point);
        // Each drag counts from zero, so the armour must come off within a single drag.
        shakeCount = 0;
        if (isArmor)
        {
            knightAnim.PlayAnim("Rattle", knightAnim.PlayDefault);
        }
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        base.UpdateDrag(point, offset);
        if (isArmor && strokes.IsTurned(point, detectLen))
        {
            CountShake();
        }

        return false;
    }

    public override void EndDrag()
    {
        // Cleared here because the base method, called only in the last branch, is skipped when he
        // is dipped, eaten or sent back.
        IsDragging = false;
        bool isAtPot = IsIntersects(potCol);
        bool isAtMouth = IsIntersects(nisroch.mouthCol);
        if (level.IsPausing)
        {
            BackToDefaultPosition();
        }
        else if (IsLitOpen && isAtPot && !isDipped)
        {
            // A dip in armour leaves isDipped false, so he can be shaken and dipped again.
            StartRoutine(isArmor ? CoArmorDipping() : CoDipping());
        }
        else if (isAtMouth && isDipped)
        {
            nisroch.Eat(true);
            princess.Play(princessFear);
            SoundManager.Instance.PlaySE(screamSound);
            Object.Active = false;
        }
        else
        {
            // At the mouth he is undipped here, since the branch above has taken the dipped case.
            if (isAtMouth)
            {
                nisroch.Attack();
                StartRoutine(CoLose());
            }
            else if (isAtPot && !IsLitOpen)
            {
                level.Announce("Shut");
            }
            else if (isArmor && shakeCount > 1)
            {
                // Needs at least two strokes, so a plain drag with one turn brings no hint.
                level.Announce("Buckled");
            }

            base.EndDrag();
        }
    }

    private void CountShake()
    {
        SoundManager.Instance.PlaySE("Rub");
        float done = (float)++shakeCount / targetShakeCount;
        // With a target of 10, strokes 1 to 3 play Rattle, 4 to 6 Loose and 7 to 10 Undone.
        knightAnim.PlayAnim(done < 0.4f ? "Rattle" : done < 0.7f ? "Loose" : "Undone", knightAnim.PlayDefault);
        if (shakeCount >= targetShakeCount)
        {
            TakeoffArmor();
        }
    }

    private void TakeoffArmor()
    {
        isArmor = false;
        SoundManager.Instance.PlaySE("Solved2");
        // This runs in the middle of a drag, so the pieces must be brought to where he is now.
        armors.Transform.Position = Transform.Position;
        (armors.Active, knight.Active, abel.Active) = (true, false, true);
        // A hint left from an earlier drag would be untrue once the armour is off.
        if (level.IsShowing("Buckled"))
        {
            level.Announce("Default");
        }
    }

    /// <summary>
    /// The common first half of both dips. It switches input off and does not restore it, so the
    /// calling routine must do so when it has finished.
    /// </summary>
    private IEnumerator CoSink(SceneObject figure)
    {
        level.SetInputState(false);
        figure.Active = shadow.Active = false;
        SoundManager.Instance.PlaySE(dipSound);
        level.Announce("Dipping");
        yield return 0.5f;
        figure.Active = shadow.Active = true;
        BackToDefaultPosition();
    }

    private IEnumerator CoArmorDipping()
    {
        yield return CoSink(knight);
        armorDip.Object.Active = true;
        armorDip.Dead(1.5f, 0, true);
        level.Announce("Tinned");
        yield return 1.5f;
        level.SetInputState(true);
    }

    private IEnumerator CoDipping()
    {
        yield return CoSink(abel);
        abelSprite.Sprite = abelDipped;
        sword.Active = sweat.Active = false;
        SoundManager.Instance.PlaySE("Solved");
        isDipped = true;
        level.Announce("Tasty");
        level.SetInputState(true);
    }

    private IEnumerator CoLose()
    {
        // There is no yield here, so the announcement is made at the call itself, and the routine
        // that runs is the one CoStruck returns.
        level.Announce(isArmor ? "Tinned" : "Bland");
        return shake.CoStruck(isArmor ? knightAnim : abelAnim);
    }
}
