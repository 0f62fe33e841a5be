namespace Tamsel;

/// <summary>Abel. Dropped on Dalua he drives him into the air, cannot reach him there, and ends the fight once he is blinded.</summary>
public sealed class Level71Knight : Level71Unit
{
    private const float LightFadeTime = 2;

    public Level71Dalua dalua = null!;
    public SceneObject lightMagic = null!;

    /// <summary>The spot on the floor, left of the middle, from which his clips leap at Dalua.</summary>
    public Transform mark = null!;

    private SimpleAnimationController anim = null!;

    public override void EndDrag()
    {
        if (!IsIntersects(dalua.bodyCol))
        {
            base.EndDrag();
        }
        else if (dalua.IsLightend)
        {
            SetInputState(false);
            StopBGM();
            dalua.Dead();
            Charge();
            anim.PlayAnim("FinalAttack", controller.LevelComplete);
            StartRoutine(CoFinish());
        }
        else if (!dalua.IsFloating)
        {
            Charge();
            anim.PlayAnim("Attack", anim.PlayDefault, isHandleInputState: true);
            dalua.Attack();
        }
        else
        {
            PlaySound("Bound");
            ShowSweat(2);
            Settle();
            anim.PlayAnim("TooShort", anim.PlayDefault);
        }
    }

    protected override void CreateStep()
    {
        base.CreateStep();
        anim = Get<SimpleAnimationController>()!;
    }

    private void Charge()
    {
        GameController.Instance.VibrationNope();
        SetPosition(mark.Position);
        FaceMiddle();
        controller.SortTargetUnits();
    }

    private IEnumerator CoFinish()
    {
        Vector3 size = lightMagic.Transform.LocalScale;
        yield return GameController.Instance.CoTimeAction(LightFadeTime, share => lightMagic.Transform.LocalScale = size * MathF.Max(1 - share, 0));
        lightMagic.Active = false;
    }
}
