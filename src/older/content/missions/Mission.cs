/*
 * Describes a mission as data and turns it into a menu entry and a playable scene. Register makes
 * one Scenery from the lake and the mission's shapes, and uses it both for the card's picture and
 * in Build, which sets up play. Furnish runs in both cases, so it has to work on any fresh root
 * and keep no state between calls. The static helpers are the pieces that Furnish functions are
 * put together from.
 */
namespace Tarnwick.Data.Older;

using Game.Older;
using Tarnwick.Data.Locations;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Sound;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;

/// <summary>One mission on the lake. The player starts at the origin, on a deck, facing +Z, and loses on dying or getting wet.</summary>
/// <param name="Structures">What stands still.</param>
/// <param name="Furnish">Adds all the rest below the object that it is given, and answers with what wins the mission.</param>
internal sealed record Mission(
    string ID, string Name, string Goal, Func<IEnumerable<Shape>> Structures, Func<SceneObject, IMissionCompleteCondition> Furnish)
{
    /// <summary>
    /// Reaches 600 to each side of the root, far past the lake's shore, so in practice it is the
    /// bottom face that the player crosses by falling.
    /// </summary>
    private static readonly Vector3 BoundsSize = new(1200f, 500f, 1200f);

    /// <summary>Where the picture on its card is taken from, and of what.</summary>
    public (Vector3 From, Vector3 At) View { get; init; } = (new(13f, 11f, -3f), new(0f, 3f, 18f));

    /// <summary>
    /// A further task to count when the mission is entered, besides the one that Build counts for
    /// all missions; TaskID.None adds nothing.
    /// </summary>
    public TaskID CountsFor { get; init; }

    public static IMissionCompleteCondition Finish(SceneObject root, Vector3 floor, Vector3 size) =>
        Volume(root, "Finish", floor, size).Add<PlayerEnteredToTriggerCompleteCondition>();

    /// <summary>
    /// Places a spawner that refers to the entity by ID and is set to spawn when enabled. Whatever
    /// is not a CharacterEntity, vehicles and weapons included, is marked as a prop.
    /// </summary>
    public static EntitySpawner Spawn(SceneObject root, ResourceEntity entity, Vector3 position, float yaw = 0f) =>
        root.AddChild($"{entity.ResourceName} spawner", position, Quaternion.FromAngles(0f, yaw, 0f))
            .Add(new EntitySpawner { _resourceEntityID = entity.ID, _isProp = entity is not CharacterEntity, _spawnOnEnable = true });

    /// <summary>A trigger around everything above the water.</summary>
    public static SceneObject DryLand(SceneObject root, string name) => Volume(root, name, Vector3.Up * 0.3f, BoundsSize);

    public void Register(string sceneName, MissionCategory category, Reward? reward)
    {
        var scenery = new Scenery(Name, () => Lake.Model().Concat(Structures()));
        var descriptor = new MissionLocationEntity
        {
            ID = ID,
            LocationType = LocationType.Mission,
            MissionCategory = category,
            SceneName = Name,
            Desctiption = Goal,
            Reward = reward,
            Icon = OlderCatalogue.Picture(ID, new Portrait
            {
                Subject = () => Furnished(scenery.BuildLooks()),
                View = new Pose(View.From, Quaternion.Looking(View.At - View.From)),
            }),
        };
        OlderCatalogue.RegisterLocation(sceneName, descriptor, () => Build(scenery));
    }

    /// <summary>
    /// The given floor is the middle of the volume's bottom face, so the collider is raised by half
    /// its height: a floor at 3 with a height of 8 covers 3 to 11.
    /// </summary>
    private static SceneObject Volume(SceneObject root, string name, Vector3 floor, Vector3 size)
    {
        SceneObject volume = root.AddChild(name, floor);
        volume.Layer = Layers.NoRay;
        volume.Add(new BoxCollider { IsTrigger = true, Center = Vector3.Up * (size.Y / 2f), Size = size });
        return volume;
    }

    /// <summary>
    /// For the picture only: the win condition that Furnish returns is dropped, as no controller is
    /// there to use it.
    /// </summary>
    private SceneObject Furnished(SceneObject root)
    {
        Furnish(root);
        return root;
    }

    private void Build(Scenery scenery)
    {
        OlderScenes.AddGameplay(new Pose(Vector3.Up * Lake.Deck, Quaternion.Identity));
        scenery.Build();
        GameplayTasks.CountEntrance(TaskID.ItsTimeToPlay);
        if (CountsFor != TaskID.None)
            GameplayTasks.CountEntrance(CountsFor);

        // The root stays at the origin, so the positions given in Furnish are also world
        // positions.
        var root = new SceneObject("Mission");
        root.Add(new MissionController
        {
            _missionCompleteCondition = Furnish(root),
            _missionFailConditions = [root.Add<PlayerDeadFailCondition>(), DryLand(root, "Bounds").Add<PlayerOutOfBoundsFailCondition>()],
            _source = root.Add(new SoundSource { Spatial = 0f }),
            _completeClip = InterfaceSounds.Success,
            _failClip = InterfaceSounds.Failure,
        });
    }
}
