namespace Tamsel;

/// <summary>Kai, twice: the ordinary one, who can catch the kiss, and the muscled one he then becomes, who can lift Pepe.</summary>
public sealed class Level232Kai : DragAndDropOrderUnit
{
    public SimpleAnimationController anim = null!;
    public Level232Heart heart = null!;

    /// <summary>The point of him that catches the heart.</summary>
    public Transform center = null!;

    public bool IsMuscled;
    public Level232Kai kaiMuscled = null!;
    public Level232Arachne arachne = null!;

    /// <summary>Pepe, hanging from the muscled one.</summary>
    public SceneObject pepeHunged = null!;

    public Level232Pepe pepe = null!;
    public Level232PepeFalling pepeFalling = null!;

    /// <summary>Its x is the line along which Pepe plunges.</summary>
    public Transform arachneTarget = null!;

    public Transform knockBackStartPos = null!;
    public HitEffect hitEffectTemplate = null!;

    /// <summary>Where a blow sends him.</summary>
    public Vector3 startPos;

    private const float PlungeHeadStart = 2;

    private bool isPepeHungging;

    public bool IsFinished { get; private set; }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        if (!IsMuscled)
        {
            this.TakeOff(anim);
            return;
        }

        PlaySEInLevel("Bird");
        PlaySEInLevel("BirdVoice");
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        base.UpdateDrag(point, offset);
        if (CatchHeart())
        {
            kaiMuscled.ForceStartDrag();
        }
        else
        {
            PickUpPepe();
        }

        return false;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        if (IsFinished || level.IsPausing)
        {
            return;
        }

        bool isHit = pepeFalling.attackArea.Bounds.Contains(Transform.Position with { Z = 0 });
        if (IsIntersects(arachne.col))
        {
            KnockBack();
        }
        else if (!IsMuscled)
        {
            anim.PlayDefault();
        }

        if (isPepeHungging)
        {
            ReleasePepe(isHit);
        }
    }

    /// <summary>The muscled one takes Pepe when he is carried over him, and when Pepe is dropped on him. Returns whether he did.</summary>
    public bool PickUpPepe()
    {
        if (!IsMuscled || !Object.Active || IsFinished || isPepeHungging || !pepe.Object.Active || !IsIntersects(pepe.col!))
        {
            return false;
        }

        isPepeHungging = pepeHunged.Active = true;
        PlaySound("Solved");
        pepe.Hide();
        return true;
    }

    public void PlayMuscleAnim()
    {
        PlaySound("Stupid2");
        arachne.IsUpset = true;
        anim.PlayAnim("Muscle", OnMuscled);
    }

    public void KnockBack() => StartRoutine(CoKockBack());

    /// <summary>He also catches the heart when he has been left in its way.</summary>
    protected override void FrameStep()
    {
        if (!IsDragging && !level.disableInput)
        {
            CatchHeart();
        }
    }

    private bool CatchHeart()
    {
        if (IsMuscled || !heart.IsActive || !heart.col.Contains(center.Position))
        {
            return false;
        }

        heart.Vanish();
        heart.ShowCharm(Transform.Position);
        (kaiMuscled.Transform.Position, kaiMuscled.Object.Active) = (Transform.Position, true);
        kaiMuscled.PlayMuscleAnim();
        Object.Active = false;
        return true;
    }

    private void OnMuscled()
    {
        anim.PlayAnim("Flying", null);
        arachne.sweat.Active = true;
        pepe.SetFight(false);
    }

    private void ReleasePepe(bool isHit)
    {
        if (isHit)
        {
            IsFinished = true;
            Transform.Position = Transform.Position with { X = arachneTarget.Position.X };
        }

        PlaySEInLevel("Release");
        pepeFalling.Transform.Position = pepeHunged.Transform.Position - new Vector3(0, isHit ? PlungeHeadStart : 0, 0);
        pepeFalling.Object.Active = true;
        isPepeHungging = pepeHunged.Active = false;
        if (isHit)
        {
            SetInputState(false);
            StopBGM();
            pepeFalling.StartAttack();
        }
        else
        {
            pepeFalling.StartFall();
        }
    }

    private IEnumerator CoKockBack()
    {
        SetInputState(false);
        Vector3 start = knockBackStartPos.Position;
        hitEffectTemplate.Object.Clone().Get<HitEffect>()!.Show(start, 0.2f, 0.2f, 50);
        arachne.PlayOnce("Attack");
        anim.PlayAnim("KnockBack", null);
        PlaySound("Hit2");
        yield return GameController.Instance.CoTimeAction(0.25f, t => Transform.Position = Vector3.Lerp(start, startPos, MathF.Min(t, 1)));
        if (IsMuscled)
        {
            OnMuscled(); // the blow may have cut his flexing short
        }
        else
        {
            anim.PlayDefault();
        }

        SetInputState(!IsFinished && !pepe.charmed.Active);
    }
}
