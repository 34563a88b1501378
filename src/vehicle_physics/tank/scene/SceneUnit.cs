namespace Pelloran.Ironrut;

/// <summary>A component of which a scene has one, and which the tanks look up.</summary>
public abstract class SceneUnit<TSelf> : Component where TSelf : SceneUnit<TSelf>
{
    static SceneUnit() => Runtime.OnReset(() => Instance = null);

    /// <summary>The last one created, while it exists.</summary>
    public static TSelf? Instance { get => field.IfAlive(); private set; }

    protected override void WhenCreated() => Instance = (TSelf)this;
}
