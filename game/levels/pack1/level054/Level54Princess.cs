namespace Tamsel;

/// <summary>Charlotte on the gallery. She gives advice until the King is cured, and is speechless after that.</summary>
public sealed class Level54Princess : Level52Princess
{
    public SceneObject surpriseFace = null!;
    public SceneObject surpriseFaceMirror = null!;
    public SceneObject exMark = null!;

    public override bool Detect() => level is Level54 { State: 0 } && base.Detect();

    public void SetState1()
    {
        surpriseFace.Active = surpriseFaceMirror.Active = exMark.Active = true;
        balloon.Active = false;
    }
}
