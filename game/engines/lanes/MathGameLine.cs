namespace Tamsel;

/// <summary>A wave of a number run: a row of items across the lanes.</summary>
public sealed class MathGameLine : SceneComponent
{
    public MathGameItem itemTemplate = null!;
    public MathGameEnemy enemyTemplate = null!;
    public MathGameItem speedUpTemplate = null!;

    /// <summary>The effect in which the items of the other lanes vanish.</summary>
    public SceneObject? missedEffect;

    /// <summary>One for each lane, from the first lane on.</summary>
    private readonly List<MathGameItem> items = [];
    private MathGameController controller = null!;
    private bool isFinished;

    public int Id { get; private set; }

    public void Init(List<MathGameNode> nodes, MathGameController controller)
    {
        (this.controller, Id) = (controller, nodes[0].id);
        Util.Shuffle(nodes);
        foreach (MathGameNode node in nodes)
        {
            MathGameItem template = node.isEnemy ? enemyTemplate : node.type == MathGameItem.Type.SpeedUp ? speedUpTemplate : itemTemplate;
            MathGameItem item = template.Object.Clone(Object).Get<MathGameItem>()!;
            item.Object.Active = true;
            item.Transform.LocalPosition = controller.Across * controller.linePosY[items.Count];
            item.Init(node);
            items.Add(item);
        }
    }

    /// <summary>Gives the runner the item in his lane, and takes the others away.</summary>
    public void GetItem(MathGamePlayer player)
    {
        for (int lane = 0; lane < items.Count; lane++)
        {
            if (lane == player.Line)
            {
                items[lane].GetItem(player, controller);
                continue;
            }

            items[lane].Dead();
            if (missedEffect is not null && items[lane].IsSeen)
            {
                GameController.Instance.ShowParticle(missedEffect, items[lane].Transform.Position);
            }
        }

        controller.GetItem(this);
    }

    protected override void FrameStep()
    {
        if (isFinished)
        {
            if (items.TrueForAll(item => item.IsDead))
            {
                Object.Destroy();
            }
        }
        else if (!controller.IsFinished)
        {
            Transform.Position += controller.Along * controller.scrollSpeed * World.FrameTime;
            if (controller.HasReached(Transform, controller.lineDetectX))
            {
                isFinished = true;
                GetItem(controller.player);
            }
        }
    }
}
