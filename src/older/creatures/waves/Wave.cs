/// <summary>The enemies that a <see cref="Spawner"/> sends in together.</summary>
public sealed class Wave
{
    /// <summary>Templates, in the order of their coming.</summary>
    public SceneObject[] Enemies { get; set; } = [];

    /// <summary>The most that are alive at once.</summary>
    public int MaxOnArena { get; set; }

    public Queue<SceneObject> QueuePoolEnemies { get; } = [];

    public List<SceneObject> AliveEnemies { get; } = [];
}
