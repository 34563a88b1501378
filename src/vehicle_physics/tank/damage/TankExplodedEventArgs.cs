namespace Pelloran.Ironrut;

/// <summary>Lists what a tank threw off, so that it can be removed with the tank.</summary>
public sealed class TankExplodedEventArgs
{
    public List<SceneObject> ExternGameObjects { get; } = [];
}
