namespace Tamsel;

/// <summary>A piece of equipment, which adds to Pepe's number, or a banana, which multiplies it.</summary>
public sealed class Level269Item : SceneComponent
{
    public Type type;
    public int val;
    public Label text = null!;
    public BoxCollider col = null!;

    public enum Type
    {
        Sword,
        Armor,
        Shield,
        Hat,
        Banana,
    }

    public bool IsAquired { get; private set; }

    public void GetItem() => (IsAquired, Object.Active) = (true, false);

    protected override void StartStep() => text.Text = (type == Type.Banana ? "x" : "+") + val;
}
