namespace Quorvik.Engine;

/// <summary>A manager: it is there once in a world, and everybody reaches it by <see cref="Instance"/>. The first one that is
/// created stays; a later one goes at once, with its whole object.</summary>
public abstract class SceneSingleton<T> : SceneComponent
    where T : SceneSingleton<T>
{
    /// <summary>Whether it stays when another scene opens.</summary>
    public bool m_dontDestroyOnLoad = true;

    /// <summary>Null where there is none: who can do without asks for that.</summary>
    public static T Instance
    {
        get
        {
            Registry registry = World.Current.Own<Registry>();
            if (registry.Instance == null)
            {
                registry.Instance = World.Current.Find<T>();
            }

            return registry.Instance!;
        }
    }

    /// <summary>Sets the manager up, once.</summary>
    protected virtual void Init()
    {
    }

    protected sealed override void CreateStep()
    {
        Registry registry = World.Own<Registry>();
        if (registry.Instance != null && registry.Instance != this)
        {
            Object.Active = false;
            Object.Destroy();
            return;
        }

        registry.Instance = (T)this;
        Object.Survives |= m_dontDestroyOnLoad;
        Init();
    }

    protected override void DestroyStep()
    {
        if (!m_dontDestroyOnLoad)
        {
            World.Own<Registry>().Instance = null;
        }
    }

    private sealed class Registry
    {
        public T? Instance { get; set; }
    }
}
