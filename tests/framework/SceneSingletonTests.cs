/*
 * Checks which manager a scene singleton hands out when scenes change, when it is asked early, and
 * when there is none. Keeper is a minimal singleton that counts its set-ups, and Asker is a
 * component that asks for it during its own creation. Scenes are built apart from the world and
 * then added or opened, which starts the creation of their components.
 */
using Platform.Scene;
using Quorvik.Engine;
using Xunit;

namespace Tests;

public sealed class SceneSingletonTests : IDisposable
{
    private readonly Files files = new();

    private World World => files.World;

    public void Dispose() => files.Dispose();

    [Theory]
    [InlineData(true, "first", 1)]
    [InlineData(false, "second", 2)]
    public void The_first_manager_stays_as_long_as_it_may(bool survives, string expected, int setUps)
    {
        World.Add(SceneWith("first", survives));
        World.Frame();
        Keeper first = Keeper.Instance;
        // Opening replaces the first scene. A surviving manager outlives this and the newcomer has
        // to go; otherwise the second takes over.
        World.Open(SceneWith("second", survives));
        World.Frame();
        World.Frame();
        Assert.Equal(expected, Keeper.Instance.Object.Name);
        // The sum covers both managers but counts a survivor once: 1 if the first stays, 1 + 1 = 2
        // if the second replaces it.
        Assert.Equal(setUps, first.SetUps + (first == Keeper.Instance ? 0 : Keeper.Instance.SetUps));
        Assert.Single(World.FindAll<Keeper>());
    }

    [Fact]
    public void A_manager_is_found_before_its_own_creation_and_only_if_it_is_there()
    {
        World.Add(new SceneObject("Stage"));
        Assert.Null(Keeper.Instance);
        SceneObject hidden = World.Add(new SceneObject("Hidden") { Active = false });
        hidden.Add<Keeper>();
        // A manager on an inactive object is not found.
        Assert.Null(Keeper.Instance);

        SceneObject scene = new("Scene");
        // Asker comes before the manager, so it asks before the manager's own creation. That
        // request sets the manager up, and its creation must not do so again.
        Asker asker = scene.Add<Asker>();
        Keeper keeper = new SceneObject("Keeper", scene).Add<Keeper>();
        World.Add(scene);
        Assert.Equal((keeper, 1), (asker.Found, keeper.SetUps));

        keeper.Object.Destroy();
        World.Frame();
        Assert.Null(Keeper.Instance);
    }

    private static SceneObject SceneWith(string manager, bool survives)
    {
        SceneObject scene = new("Scene");
        // The flag is set while the scene is still outside the world, so it holds when the manager
        // is created.
        new SceneObject(manager, scene).Add<Keeper>().m_dontDestroyOnLoad = survives;
        return scene;
    }

    public sealed class Keeper : SceneSingleton<Keeper>
    {
        public int SetUps { get; private set; }

        protected override void Init() => SetUps++;
    }

    public sealed class Asker : SceneComponent
    {
        public Keeper? Found { get; private set; }

        protected override void CreateStep() => Found = Keeper.Instance;
    }
}
