using Platform.Sounds;
using Quorvik.Module;

namespace Tamsel;

/// <summary>The close-up of a door puzzle in which lamps play a tune and the player repeats it on keys; lamps that light together are a chord,
/// whose first key must stay down. It announces "Playing" and "Played" around the tune, "Missed" for a wrong key, "Broken" for a chord that was
/// let go too early, and "Solved".</summary>
public sealed class MemoryGameController : DoorPuzzle
{
    public List<MemoryGameTarget> targets = [];
    public List<MemoryGameNode> nodes = [];
    public MemoryGameStartButton startButton = null!;
    public MemoryGameButtonController buttonController = null!;
    public Sound startSound = null!;
    public Sound endSound = null!;
    public Sound missSound = null!;

    private const float Rest = 0.5f;
    private const float EchoTime = 0.35f;

    /// <summary>How many steps have been repeated.</summary>
    public int turn { get; private set; }

    /// <summary>What has been pressed of the current step.</summary>
    public List<int> currentInputIds { get; } = [];

    private static Level level => GameController.Instance.level;

    public void ShowAnswer() => StartRoutine(CoShowAnswer());

    public override void Complete(float doorTime) => StartRoutine(CoComplete());

    /// <summary>Whether the current step still lacks that key.</summary>
    public bool IsAwaited(int id) => turn < nodes.Count && nodes[turn].ids.Contains(id) && !currentInputIds.Contains(id);

    /// <param name="id">The key.</param>
    /// <param name="isOtherFinger">Whether an earlier finger is still down.</param>
    public void InputButton(int id, bool isOtherFinger)
    {
        GetTarget(id)?.Light(EchoTime);
        if (!IsAwaited(id) || (!isOtherFinger && currentInputIds.Count > 0))
        {
            StartRoutine(CoMiss(IsAwaited(id) ? "Broken" : "Missed"));
            return;
        }

        currentInputIds.Add(id);
        if (currentInputIds.Count == nodes[turn].ids.Count)
        {
            currentInputIds.Clear();
            if (++turn == nodes.Count)
            {
                Complete(1);
            }
        }
    }

    /// <summary>Whoever leaves the close-up in the middle of the tune begins anew when he comes back.</summary>
    protected override void DisableStep()
    {
        StartOver();
        buttonController.ResetButton();
    }

    private MemoryGameTarget? GetTarget(int id) => targets.Find(target => target.id == id);

    private void StartOver()
    {
        turn = 0;
        currentInputIds.Clear();
    }

    private IEnumerator CoMiss(string state)
    {
        level.SetInputState(false);
        StartOver();
        yield return Rest;
        GameController.Instance.SoundAndVibration(missSound, Vibration.Mode.Nope);
        level.Announce(state);
        buttonController.ResetButton();
        level.SetInputState(true);
    }

    private IEnumerator CoShowAnswer()
    {
        level.SetInputState(false);
        buttonController.ResetButton();
        startButton.ButtonOn(true);
        SoundManager.Instance.PlaySE(startSound);
        level.Announce("Playing");
        yield return Rest;
        foreach (MemoryGameNode node in nodes)
        {
            node.ids.ForEach(id => GetTarget(id)!.Light(node.time));
            SoundManager.Instance.PlaySE("SwitchOn");
            yield return node.time;
            yield return null;
        }

        yield return Rest;
        SoundManager.Instance.PlaySE(endSound);
        level.Announce("Played");
        startButton.ButtonOn(false);
        level.SetInputState(true);
        StartOver();
    }

    private IEnumerator CoComplete()
    {
        level.SetInputState(false);
        yield return Rest;
        targets.ForEach(target => target.Light(1));
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE("Solved2");
        level.Announce("Solved");
        yield return Rest;
        controller.Complete(1);
    }
}
