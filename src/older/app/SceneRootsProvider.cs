/// <summary>Where an older scene starts its player and keeps its entities.</summary>
public sealed class SceneRootsProvider : Component
{
    public Transform PlayerSpawnPoint { get; set; } = null!;

    public Transform EntitiesRoot { get; set; } = null!;
}
