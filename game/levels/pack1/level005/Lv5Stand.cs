namespace Tamsel;

/// <summary>The switches of a door. The key button opens it if they are set like the answer, and otherwise puts them all off.</summary>
public sealed class Lv5Stand : Unit
{
    private const int Close = 1;

    /// <summary>How the switches must be set. Those beyond its end do not count.</summary>
    public List<bool> Answer = [];
    public List<ToggleButton> buttons = [];
    public Button buttonKey = null!;

    private bool disableInput;

    public void OnPressToggleButton(int idx)
    {
        if (!disableInput)
        {
            SoundManager.Instance.PlaySE("Switch2");
            buttons[idx].Toggle();
        }
    }

    /// <summary>The player has touched beside it.</summary>
    public void OnPressBackground()
    {
        if (!disableInput)
        {
            StartAction(Close, this);
            SoundManager.Instance.PlaySE("Cancel");
        }
    }

    public void OnPressKeyButton()
    {
        if (!disableInput)
        {
            disableInput = true;
            buttonKey.Interactable = false;
            StartRoutine(IsRight() ? CoComplete() : CoMiss());
        }
    }

    protected override void EnableStep()
    {
        disableInput = false;
        buttonKey.Interactable = true;
        SoundManager.Instance.PlaySE("Select3");
    }

    private bool IsRight()
    {
        for (int i = 0; i < Answer.Count; i++)
        {
            if (Answer[i] != buttons[i].IsOn)
            {
                return false;
            }
        }

        return true;
    }

    private IEnumerator CoComplete()
    {
        SoundManager.Instance.PlaySE("OpenDoor");
        yield return 0.5f;
        StartAction(Close, this);
        actionTrigger!.CheckTrigger();
    }

    private IEnumerator CoMiss()
    {
        buttons.ForEach(button => button.Reset(false));
        SoundManager.Instance.PlaySE("Denied");
        level.Announce("Miss");
        yield return 0.5f;
        StartAction(Close, this);
    }
}
