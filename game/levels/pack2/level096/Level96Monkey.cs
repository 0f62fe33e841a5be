using Platform.Sounds;

namespace Tamsel;

/// <summary>Pepe, who stands in the archer's way. Once he is up the tree, the mad monkeys gather below him.</summary>
public sealed class Level96Monkey : DragAndDropUnit
{
    public BoxCollider treeCol = null!;

    /// <summary>Pepe as he sits in the tree.</summary>
    public SceneObject treeMonkey = null!;
    public List<Level96MadMonkey> madMonkeys = [];
    public Sound madMonkeySound = null!;
    public SceneObject archerSweat = null!;

    public override void EndDrag()
    {
        if (IsIntersects(treeCol))
        {
            Climb();
        }
        else if (!level.IsPausing && madMonkeys.Find(mad => IsIntersects(mad.MyCol)) is { } attacker)
        {
            attacker.Attack(this);
        }
        else
        {
            base.EndDrag();
        }
    }

    private void Climb()
    {
        IsInactive = true;
        treeMonkey.Active = true;
        Object.Active = false;
        madMonkeys.ForEach(mad => mad.StartMove());
        SoundManager.Instance.PlaySE("Select2");
        SoundManager.Instance.PlaySE(madMonkeySound);
        GameController.Instance.VibrationPop();
        archerSweat.Active = false;
    }
}
