/*
 * Turns the trigger and collision steps of its object into lines of text, in the order they come.
 * OnTouch runs after the line is written, still within the step, so a test can change the scene
 * there.
 */
using Platform.Physics;
using Platform.Scene;

namespace Tests;

/// <summary>Writes down what it touches.</summary>
public sealed class Feeler : SceneComponent
{
    public List<string> Log { get; } = [];

    public Action<Collider>? OnTouch { get; set; }

    protected override void TriggerEnterStep(Collider other)
    {
        Log.Add($"in {other.Object}");
        OnTouch?.Invoke(other);
    }

    protected override void TriggerExitStep(Collider other) => Log.Add($"out {other.Object}");

    protected override void CollisionEnterStep(Contact contact)
    {
        // Rounded, so that small errors of the simulation do not show.
        Log.Add($"hit {contact.Other.Object} at {contact.Point.X:0.#} {contact.Point.Y:0.#} with {contact.Speed:0}");
        OnTouch?.Invoke(contact.Other);
    }

    protected override void CollisionExitStep(Collider other) => Log.Add($"left {other.Object}");
}
