namespace Tamsel;

/// <summary>The guest. From a certain meal on he is a devil, and grows with every further one.</summary>
public sealed class Level169Bocco : SceneComponent
{
    /// <summary>The number of that meal; with 0 there is none.</summary>
    public int DevilTurn;

    /// <summary>By what factor he has grown after the last meal.</summary>
    public float DevilTargetScale = 1;

    public SimpleAnimationController anim = null!;

    private const int DevilMusic = 13;

    private bool isDeviled;
    private float currentScale = 1;
    private float targetScale;

    /// <summary>Eats meal number <paramref name="turn"/> of <paramref name="max"/>.</summary>
    public void Eat(int turn, int max)
    {
        isDeviled = DevilTurn > 0 && turn >= DevilTurn;
        if (!isDeviled)
        {
            anim.PlayAnim("Eating", anim.PlayDefault);
            return;
        }

        if (turn == DevilTurn)
        {
            SoundManager.Instance.StopBGM();
            SoundManager.Instance.PlayBGM(DevilMusic);
            SoundManager.Instance.PlaySE("Shock");
            GameController.Instance.level.Announce("Devil");
        }

        float size = float.Lerp(currentScale, targetScale, turn >= max ? 1 : (float)(turn - DevilTurn) / (max - DevilTurn));
        anim.PlayAnim("Eating_Devil", () =>
        {
            anim.PlayAnimSimple("Idle_Devil");
            Transform.LocalScale = new Vector3(size);
        });
    }

    public void Angry() => anim.PlayAnim(isDeviled ? "Angry_Devil" : "Angry", null);

    /// <summary>Turns down food that comes without a plate, unless he is busy or past such manners.</summary>
    public void Refuse()
    {
        if (Get<ClipPlayer>()!.Playing == "Default")
        {
            anim.PlayAnim("Refuse", anim.PlayDefault);
        }
    }

    protected override void StartStep()
    {
        currentScale = Transform.LocalScale.X;
        targetScale = currentScale * DevilTargetScale;
    }
}
