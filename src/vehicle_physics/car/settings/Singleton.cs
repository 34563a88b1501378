namespace Kestrow;

/// <summary>A component of which only the first in the game counts. Later ones remove themselves.</summary>
public abstract class Singleton<T> : Component where T : Singleton<T>
{
    [Authored] internal bool dontDestroyOnLoad;

    static Singleton() => Runtime.OnReset(() => Instance = null);

    public static T? Instance { get => field.IfAlive(); private set; }

    protected sealed override void WhenCreated()
    {
        if (Instance is not null)
        {
            DestroyComponent();
            return;
        }

        Instance = (T)this;
        if (dontDestroyOnLoad)
            SceneObject.OutlivesScenes = true;

        AwakeSingleton();
    }

    protected virtual void AwakeSingleton()
    {
    }
}
