namespace Tamsel;

/// <summary>Something that Kai picks up: hearts, a factor for those he has, or the key of the goal.</summary>
public sealed class Level315Item : SceneComponent
{
    public Type type;

    /// <summary>How many hearts it adds, or the factor.</summary>
    public int val;

    /// <summary>Shows the factor.</summary>
    public Label? text;
    public BoxCollider col = null!;

    /// <summary>A picture for each number of hearts, from one upwards.</summary>
    public List<SceneObject> hearts = [];

    public enum Type
    {
        Plus,
        Multiple,
        Key,
    }

    public bool IsAquired { get; private set; }

    public void GetItem()
    {
        IsAquired = true;
        Object.Active = false;
    }

    protected override void StartStep()
    {
        if (type == Type.Multiple)
        {
            text!.Text = $"x{val}";
        }

        for (int i = 0; i < hearts.Count; i++)
        {
            hearts[i].Active = i + 1 == val;
        }
    }
}
