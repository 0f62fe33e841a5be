namespace Tamsel;

/// <summary>An enemy of the lane defence. Its own clips may answer "Appear", "Hit" and "Dead".</summary>
public class DefenseGameEnemy : SceneComponent
{
    public Label textLife = null!;

    /// <summary>Its picture while it waits.</summary>
    public SceneObject? normalSprite;

    /// <summary>Its picture while it comes nearer.</summary>
    public SceneObject? moveSprite;

    /// <summary>Its picture if it is the hidden star.</summary>
    public SceneObject? star;

    /// <summary>Swells with the life.</summary>
    public SceneObject? belly;

    private int nextLife;

    public DefenseGameEnemyData.Type type { get; internal set; }

    public int id { get; private set; }

    public int life { get; private set; }

    /// <summary>Column and row.</summary>
    public Cell pos { get; private set; }

    public bool IsDead => life <= 0;

    public bool hasStar { get; private set; }

    private DefenseGameController controller { get; set; } = null!;

    public virtual void Init(Cell pos, DefenseGameEnemyData data, DefenseGameController controller)
    {
        (this.pos, this.controller) = (pos, controller);
        (id, life, nextLife, hasStar) = (data.id, data.life, data.life, data.hasStar);
        Object.Active = textLife.Object.Active = true;
        Get<NoiseDead>()!.ResetAll();
        star?.Active = hasStar;
        SetSprite(isMove: false);
        UpdateText();
        Transform.Position = controller.PosToPoint(pos);
        if (pos.Y == controller.boardSize.Y)
        {
            Get<ClipPlayer>()?.PlayIfAny("Appear");
        }
    }

    /// <summary>A shot is on its way; <see cref="UpdateLife"/> shows what it has done.</summary>
    public void Damage(int attack) => nextLife = life - attack;

    public void UpdateLife()
    {
        if (nextLife < life)
        {
            life = nextLife;
            Get<ClipPlayer>()?.PlayIfAny(IsDead ? "Dead" : "Hit");
            (IsDead ? (Action)Dead : UpdateText)();
        }
    }

    /// <summary>Comes one row nearer. A star that leaves the board stays where it is drawn.</summary>
    public void Move(float time)
    {
        if (!IsDead)
        {
            pos -= new Cell(0, 1);
            if (!hasStar || pos.Y >= 0)
            {
                StartRoutine(CoMove(time));
            }
        }
    }

    public void StartBlink() => StartRoutine(CoBlinkStar());

    protected virtual void SetSprite(bool isMove)
    {
        normalSprite?.Active = !hasStar && !isMove;
        moveSprite?.Active = !hasStar && isMove;
    }

    protected virtual void Dead()
    {
        textLife.Object.Active = false;
        if (hasStar)
        {
            StartBlink();
        }
        else
        {
            Get<NoiseDead>()!.Dead(0.25f, 0.25f, true); // it is seen belly up before it fades
        }
    }

    private IEnumerator CoBlinkStar()
    {
        List<SpriteRenderer> pictures = star!.GetAllBelow<SpriteRenderer>();
        return GameController.Instance.CoBoundAction(0.2f, t => pictures.ForEach(picture => picture.Color = new Color(1, 1, 1, 1 - t)));
    }

    private IEnumerator CoMove(float time)
    {
        SetSprite(isMove: true);
        (Vector3 from, Vector3 to) = (Transform.Position, controller.PosToPoint(pos));
        yield return GameController.Instance.CoTimeAction(time, t => Transform.Position = Vector3.Lerp(from, to, MathF.Min(t, 1)));
        SetSprite(isMove: false);
    }

    private void UpdateText()
    {
        textLife.Text = $"{life}";
        belly?.Transform.LocalScale = new Vector3(0.72f + (0.08f * Math.Min(life, 6)));
    }
}
