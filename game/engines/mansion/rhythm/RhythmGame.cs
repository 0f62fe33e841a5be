using Platform.Sounds;

namespace Tamsel;

/// <summary>A row of slots that scrolls past a line. A scene holds two: the sample plays the rhythm, and on the other one the player taps it
/// back. They announce "Beat" for a beat of the sample and "Tapped" for one of the player, "Early" for a tap before his row runs, and at its end
/// "Solved", "Silent" or "Wrong".</summary>
public sealed class RhythmGame : SceneComponent
{
    /// <summary>Which slots sound. Left out, those of <see cref="other"/>.</summary>
    public List<bool> noteDatas = [];
    public float speed = 1;
    public float noteInterval = 3;

    /// <summary>The local x of <see cref="noteContainer"/> when a play starts.</summary>
    public float startLen = 5;

    /// <summary>How far from the line a slot can be tapped.</summary>
    public float noteMergin = 1.5f;
    public SceneObject line = null!;
    public SceneObject noteContainer = null!;

    /// <summary>The first slot is enough: the others are copied from it.</summary>
    public List<RhythmGameNote> notes = [];
    public Sound sound = null!;
    public TapAndAction playButton = null!;
    public SceneObject buttonUp = null!;
    public SceneObject buttonDown = null!;
    public bool IsSample;

    /// <summary>The sample needs none.</summary>
    public BoxCollider? tapArea;
    public RhythmGame other = null!;
    public DoorPuzzle? doorPuzzle;

    private const float SoundDistance = 0.5f;
    private const float HighlightDistance = 0.2f;
    private const float RunOut = 1.2f;

    private static Level level => GameController.Instance.level;

    private bool IsTapped => tapArea is not null && !level.disableInput && GameController.Instance.IsTouchDown(tapArea);

    private bool IsRowOver => Scroll < (-noteInterval * (notes.Count + 1)) - RunOut;

    private float Scroll
    {
        get => noteContainer.Transform.LocalPosition.X;
        set => noteContainer.Transform.LocalPosition = noteContainer.Transform.LocalPosition with { X = value };
    }

    public void OnPressPlayButton()
    {
        other.StopPlaying();
        StopAllRoutines();
        ShowNotes(true);
        SetButton(isDown: true);
        SoundManager.Instance.StopBGM();
        Scroll = startLen;
        StartRoutine(IsSample ? CoSamplePlay() : CoGamePlay());
    }

    public void StopPlaying()
    {
        StopAllRoutines();
        ResetButton();
        ShowNotes(false);
    }

    public bool CheckComplete() => notes.TrueForAll(note => note.IsOn == noteDatas[note.index]);

    protected override void StartStep()
    {
        noteDatas = noteDatas.Count > 0 ? noteDatas : other.noteDatas;
        for (int i = 0; i < noteDatas.Count; i++)
        {
            if (i == notes.Count)
            {
                notes.Add(notes[0].Object.Clone(noteContainer).Get<RhythmGameNote>()!);
            }

            notes[i].Transform.LocalPosition = new Vector3(noteInterval * i, 0, 0);
            notes[i].Init(i);
            notes[i].SetOn(false);
        }

        ShowNotes(false);
        playButton.action = OnPressPlayButton;
    }

    protected override void FrameStep()
    {
        if (buttonUp.Active && IsTapped)
        {
            level.Announce("Early");
        }
    }

    /// <summary>A close-up that is left during a play must not keep its button down.</summary>
    protected override void DisableStep() => StopPlaying();

    private void ResetButton() => SetButton(isDown: false);

    private void SetButton(bool isDown) => (buttonUp.Active, buttonDown.Active, playButton.IsInactive) = (!isDown, isDown, isDown);

    private void ShowNotes(bool isShow) => notes.ForEach(note => note.Object.Active = isShow);

    private float DistanceToLine(RhythmGameNote note) => note.Transform.Position.X - line.Transform.Position.X;

    private RhythmGameNote? GetCurrentNote() => notes.Find(note => DistanceToLine(note) >= -noteMergin && DistanceToLine(note) < noteMergin);

    private void Strike(string state)
    {
        SoundManager.Instance.PlaySE(sound);
        level.Announce(state);
    }

    private IEnumerator CoSamplePlay()
    {
        notes.ForEach(note => note.SetOn(noteDatas[note.index]));
        int next = 0;
        while (!IsRowOver)
        {
            Scroll -= speed * World.FrameTime;
            if (next < notes.Count && DistanceToLine(notes[next]) <= SoundDistance && notes[next++].IsOn)
            {
                Strike("Beat");
            }

            foreach (RhythmGameNote note in notes)
            {
                note.highlight.Active = note.IsOn && MathF.Abs(DistanceToLine(note)) <= HighlightDistance;
            }

            yield return null;
        }

        ResetButton();
        ShowNotes(false);
    }

    private IEnumerator CoGamePlay()
    {
        notes.ForEach(note => note.SetOn(false));
        while (!IsRowOver)
        {
            if (IsTapped && GetCurrentNote() is { IsOn: false } current)
            {
                current.SetOn(true);
                Strike("Tapped");
            }

            Scroll -= speed * World.FrameTime;
            yield return null;
        }

        ShowNotes(false);
        if (CheckComplete())
        {
            level.Announce("Solved");
            doorPuzzle?.Complete(1);
        }
        else
        {
            level.Announce(notes.Exists(note => note.IsOn) ? "Wrong" : "Silent");
            ResetButton();
        }
    }
}
