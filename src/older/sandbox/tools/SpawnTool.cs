using CodeBase.Gameplay.Sandbox;

/// <summary>Which of its two tools a <see cref="SpawnTool"/> has switched on.</summary>
public enum SpawnToolMode { Spawn, Destroy }

/// <summary>Switches the spawner and the destroyer against each other.</summary>
public sealed class SpawnTool : SandboxTool
{
    public SpawnerTool EntitiesSpawner = null!;
    public DestroyerTool EntitiesDestroyer = null!;

    public void SetToolMode(SpawnToolMode mode)
    {
        if (mode == SpawnToolMode.Spawn)
        {
            EntitiesSpawner.Activate();
            EntitiesDestroyer.Deactivate();
        }
        else
        {
            EntitiesDestroyer.Activate();
            EntitiesSpawner.Deactivate();
        }
    }

    public override void Deactivate()
    {
        EntitiesSpawner.Deactivate();
        EntitiesDestroyer.Deactivate();
        base.Deactivate();
    }
}
