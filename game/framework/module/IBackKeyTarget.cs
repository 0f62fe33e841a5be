namespace Quorvik.Module;

/// <summary>What takes the back key while it is shown and no popup is. Of several, the last in the scene does.</summary>
public interface IBackKeyTarget
{
    void OnBackKey();
}
