namespace Tamsel;

/// <summary>What Kai does in every level when a finger picks him up.</summary>
public static class KaiTakeOff
{
    public static void TakeOff(this Unit kai, SimpleAnimationController anim)
    {
        anim.PlayAnim("Flying", null);
        kai.PlaySEInLevel("Bird");
        kai.PlaySEInLevel("BirdVoice");
    }
}
