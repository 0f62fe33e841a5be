using System.Numerics;
using Platform.Draw;
using Platform.Input;
using Platform.Scene;

namespace Desktop;

/// <summary>Shows the fingers that are elsewhere than the pointer, each as a gloved hand.</summary>
internal sealed class Gloves
{
    private readonly World game;
    private readonly Lean lean;
    private readonly List<SceneObject> gloves = [];

    public Gloves(World game, Lean lean)
    {
        (this.game, this.lean, Scene) = (game, lean, new World(game.Content));
        Scene.Camera.Background = Color.White with { A = 0 };
    }

    /// <summary>What is to be drawn over the game.</summary>
    public World Scene { get; }

    /// <summary>Shows also the finger that is usually seen as the pointer.</summary>
    public bool ShowsAll { get; set; }

    /// <summary>Puts a glove on each finger. It is false if there is none.</summary>
    public bool PutOn()
    {
        Scene.ScreenSize = game.ScreenSize;
        int count = 0;
        foreach (Touch touch in game.Device.Touches.Where(IsShown))
        {
            if (count == gloves.Count)
            {
                gloves.Add(Scene.Add(game.Content.Load("Finger")));
            }

            SceneObject glove = gloves[count++];
            glove.Active = true;
            glove.Transform.LocalPosition = Scene.Camera.ScreenToWorld(touch.Position);
            glove.Transform.LocalScale = new Vector3(Mouse.IsUpper(touch) ? new Vector2(-1) : Vector2.One, 1);
        }

        gloves[count..].ForEach(glove => glove.Active = false);
        return count > 0;
    }

    private bool IsShown(Touch touch) =>
        ShowsAll || (!game.Device.ShowsDialog && (game.Device.Mouse.IsElsewhere(touch) || lean.IsCarryingFinger));
}
