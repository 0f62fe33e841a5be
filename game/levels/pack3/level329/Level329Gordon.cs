using Quorvik.Module;

namespace Tamsel;

/// <summary>Gordon, who opens his book when he is tapped. By the light of the orb it can be read.</summary>
public sealed class Level329Gordon : Level329Helper
{
    public Level329Book book = null!;

    public override bool Detect()
    {
        if (InputManager.Instance.IsMultiTouch) // who zooms over him does not mean to read
        {
            return false;
        }

        book.Init(HasOrb);
        book.Show(null);
        RemoveOrb();
        return base.Detect();
    }
}
