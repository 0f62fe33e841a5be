#pragma warning disable CA1050 // scenes name it without more

/// <summary>Begins the game again, from its start-up on.</summary>
public sealed class ResetScene : SceneComponent
{
    public void Reset() => World.Open(World.Content.Load("Launch"));
}
