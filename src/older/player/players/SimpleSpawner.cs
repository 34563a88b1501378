/// <summary>Makes a copy of a template where it stands, whenever a button or a trigger says so.</summary>
public sealed class SimpleSpawner : Component
{
    [Authored] internal SceneObject _objectForSpawn = null!;

    public void Spawn() => _objectForSpawn.Instantiate(Transform.Position, Transform.Rotation);
}
