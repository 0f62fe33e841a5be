using System.Numerics;
using Tamsel;

namespace Tests;

/// <summary>A thing of a level that writes down what the player does with it.</summary>
public sealed class Toy : Unit
{
    /// <summary>After how many moves it slips out of the finger.</summary>
    public int grip = int.MaxValue;

    public override void Init(Level level)
    {
        base.Init(level);
        Note("init");
    }

    public override bool Detect()
    {
        Note("tap");
        return base.Detect();
    }

    public override void StartDrag(Vector3 point, Vector3 offset) => Note("start");

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        Note("move");
        base.UpdateDrag(point, offset);
        return --grip == 0;
    }

    public override void EndDrag() => Note("end");

    private void Note(string what) => World.Own<List<string>>().Add($"{Object} {what}");
}
