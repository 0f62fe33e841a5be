namespace Tamsel;

/// <summary>Guests in the same row, the same column or on the same slant quarrel, and it flashes between them. Whoever has no seat is angry anyway.</summary>
public sealed class Level7Quarrel : SceneComponent
{
    private const int CarriedOrder = 100;
    private const int FirstRowOrder = 10;

    public List<Level7Unit> guests = [];

    /// <summary>One for every two guests.</summary>
    public List<LineRenderer> flashes = [];

    /// <summary>Where a flash strikes a guest.</summary>
    public Vector3 target;

    private bool isLocked;

    /// <summary>The last guest still sits down when the player can do no more. Then the scene takes over.</summary>
    protected override void FrameStep()
    {
        bool wasLocked = isLocked;
        isLocked = GameController.Instance.level.disableInput;
        if (wasLocked && isLocked)
        {
            return;
        }

        ShowFlashes();
        guests.ForEach(guest => Feel(guest, IsAngry(guest)));
    }

    private static bool IsSeated(Level7Unit guest) => !guest.IsDragging && guest.pos != Level7Unit.Nowhere;

    private static bool Quarrel(Level7Unit one, Level7Unit other)
    {
        Cell way = one.pos - other.pos;
        return one != other && IsSeated(one) && IsSeated(other) && (way.X == 0 || way.Y == 0 || Math.Abs(way.X) == Math.Abs(way.Y));
    }

    /// <summary>Who sits further down is nearer to the viewer, and nearest is who is carried.</summary>
    private static void Feel(Level7Unit guest, bool isAngry)
    {
        ClipPlayer figure = guest.Object.GetBelow<ClipPlayer>()!;
        string state = guest.IsDragging ? "Floating" : isAngry ? "Angry" : "Eat";
        if (figure.Playing != state)
        {
            figure.Play(state);
            int order = guest.IsDragging ? CarriedOrder : FirstRowOrder - (2 * guest.pos.Y);
            guest.Object.GetAllBelow<Renderer>(hiddenToo: true).ForEach(part => part.Order = order);
        }
    }

    private bool IsAngry(Level7Unit guest) => !IsSeated(guest) || guests.Exists(other => Quarrel(guest, other));

    private void ShowFlashes()
    {
        int flash = 0;
        for (int i = 0; i < guests.Count; i++)
        {
            for (int k = i + 1; k < guests.Count; k++)
            {
                Show(flashes[flash++], guests[i], guests[k], Quarrel(guests[i], guests[k]));
            }
        }
    }

    private void Show(LineRenderer flash, Level7Unit one, Level7Unit other, bool isQuarrel)
    {
        if (isQuarrel)
        {
            if (flash.Points.Count == 0)
            {
                SoundManager.Instance.PlaySE("Monster1");
            }

            flash.SetPoints(one.Transform.Position + target, other.Transform.Position + target);
        }
        else
        {
            flash.SetPoints();
        }
    }
}
