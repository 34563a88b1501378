namespace Tarnwick.Data.Sandbox;

using CodeBase.Gameplay.Helpers;
using CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>One of the things that a location has of its own. They are there on every visit, and are neither saved nor cleared.</summary>
/// <param name="Entity">What stands there.</param>
/// <param name="X">Its place, across.</param>
/// <param name="Z">Its place, along.</param>
/// <param name="Yaw">The way it faces.</param>
/// <param name="Height">How far above the ground it is put down.</param>
internal sealed record Furnishing(ResourceEntity Entity, float X, float Z, float Yaw = 0f, float Height = 0f)
{
    /// <summary>For a character: whether it acts by itself.</summary>
    public bool HasAI { get; init; } = true;

    /// <summary>Degrees by which it leans over to its right, as a gun that lies on the ground.</summary>
    public float Roll { get; init; }

    /// <summary>For a prop: nothing can move it.</summary>
    public bool IsFixed { get; init; }

    public void AddTo(SceneObject parent)
    {
        GameplayEntitySpawner spawner = Entity switch
        {
            CharacterEntity => new CharacterEntitySpawner { _enableAI = HasAI },
            VehicleEntity => new VehicleEntitySpawner(),
            _ => new PropSpawner { _setKinematic = IsFixed },
        };

        SceneObject place = parent.AddChild($"{Entity.Name} spawner", new Vector3(X, Height, Z), Quaternion.FromAngles(0f, Yaw, -Roll));
        (spawner._entityID, spawner._spawnPoint, spawner._spawnOnEnable) = (Entity.ID, place.Transform, true);
        place.Add(spawner);
    }
}
