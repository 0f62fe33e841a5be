namespace Tamsel;

/// <summary>A foe on a <see cref="TacticsBoard"/>, with his hearts at his feet. It only shows what the rules have decided.</summary>
public sealed class TacticsEnemy : SceneComponent
{
    public SceneObject figure = null!;

    /// <summary>Is copied for each heart. A copy plays "Lost" when its heart is taken.</summary>
    public SpriteRenderer heartTemplate = null!;
    public Sprite NoHpIcon = null!;

    /// <summary>From one heart to the next, and from one row to the next.</summary>
    private static readonly Vector3 HeartPitch = new(0.62f, 0.5f, 0);

    /// <summary>More hearts than this stand in rows of three, so that nobody has to count them.</summary>
    private const int HeartsInOneRow = 4;
    private const float FlashTime = 1;
    private static readonly Color Red = new(1, 0, 0);

    private readonly List<SpriteRenderer> HPIcons = [];
    private List<(SpriteRenderer Part, Color Own)> sprites = [];

    public int HP { get; private set; }

    public Cell pos { get; private set; }

    public bool IsDead => HP <= 0;

    private ClipPlayer Actor => figure.Get<ClipPlayer>()!;

    public void Init(Cell pos, int hearts)
    {
        this.pos = pos;
        sprites = [.. figure.GetAllBelow<SpriteRenderer>(hiddenToo: true).Where(part => part.Figure is not null).Select(part => (part, part.Color))];
        int columns = hearts > HeartsInOneRow ? 3 : hearts;
        for (int i = 0; i < hearts; i++)
        {
            (int row, int column) = Math.DivRem(i, columns);
            float middle = (Math.Min(columns, hearts - (row * columns)) - 1) / 2f;
            SceneObject heart = heartTemplate.Object.Clone();
            heart.Transform.LocalPosition += HeartPitch * new Vector3(column - middle, ((hearts - 1) / columns) - row, 0);
            heart.Active = true;
            HPIcons.Add(heart.Get<SpriteRenderer>()!);
        }

        SetHP(hearts);
    }

    /// <summary>Shows him at rest with so many hearts, or not at all with none.</summary>
    public void SetHP(int hp)
    {
        StopAllRoutines();
        (HP, Object.Active) = (hp, hp > 0);
        Tint(Color.White);
        UpdateHPGauge();
        if (!IsDead && Actor.Playing != "Default")
        {
            Actor.Play("Default");
        }
    }

    /// <summary>Takes that many hearts. Only the largest foe roars when he falls.</summary>
    public void Damage(int val)
    {
        int left = Math.Max(0, HP - val);
        HPIcons[left..HP].ForEach(heart => heart.Get<ClipPlayer>()!.Play("Lost"));
        HP = left;
        if (IsDead && HPIcons.Count == TacticsEnemyData.MaxHp)
        {
            SoundManager.Instance.PlaySE("Monster2");
        }

        UpdateHPGauge();
        StopAllRoutines();
        StartRoutine(CoDamage());
    }

    /// <summary>He looks scared while a friend is held where he could strike him.</summary>
    public void SetThreatened(bool isThreatened)
    {
        string face = isThreatened ? "Shock" : "Default";
        bool isNew = Actor.Face != face;
        Actor.Face = face;
        if (isNew && !IsDead && Actor.Playing == "Default")
        {
            Actor.Play("Default");
        }
    }

    /// <summary>He strikes at a friend who is let go on his own tile.</summary>
    public void Repel()
    {
        if (!IsDead)
        {
            StopAllRoutines();
            StartRoutine(CoRepel());
        }
    }

    public void Gloat()
    {
        if (!IsDead)
        {
            StopAllRoutines();
            Tint(Color.White);
            Actor.Play("Laugh");
        }
    }

    private void UpdateHPGauge()
    {
        for (int i = 0; i < HPIcons.Count; i++)
        {
            HPIcons[i].Sprite = i < HP ? heartTemplate.Sprite : NoHpIcon;
        }
    }

    /// <summary>The hearts keep their colour, and only fade with him.</summary>
    private void Tint(Color color)
    {
        foreach ((SpriteRenderer part, Color own) in sprites)
        {
            part.Color = own * color;
        }

        foreach (SpriteRenderer heart in HPIcons)
        {
            heart.Color = Color.White with { A = color.A };
        }
    }

    private IEnumerator CoRepel()
    {
        Tint(Color.White);
        Actor.PlayIfAny("Attack");
        yield return FlashTime;
        SetHP(HP);
    }

    private IEnumerator CoDamage()
    {
        Actor.Play(IsDead ? "Dead" : "Damaged");
        Color target = IsDead ? Red with { A = 0 } : Color.White;
        for (float t = 0; t < FlashTime; t += World.FrameTime)
        {
            Tint(Color.Lerp(Red, target, t / FlashTime));
            yield return null;
        }

        SetHP(HP);
    }
}
