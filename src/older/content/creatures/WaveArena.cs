/*
 * Sets up a scene in which waves of creatures attack the player inside a walled ring. Register
 * files Build under a scene name, and Build lays out the ground, weapons, a cannon, the Spawner
 * with its waves and a trigger at the centre whose ArenaGate holds that Spawner. Enemy prepares
 * the templates listed in the waves and gives each a DeathRelay, which links the creature's health
 * to a HealthSystem.
 */
namespace Tarnwick.Data.Older;

using Game.AI;
using Game.InteractiveSystem;
using Tarnwick.Data.App;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Locations;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Sound;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;
using EntitySpawner = Game.Older.EntitySpawner;
using ResourceEntity = Game.Older.ResourceEntity;

/// <summary>A walled ring, with guns at hand, in which three waves of creatures come at the player.</summary>
internal static class WaveArena
{
    /// <summary>
    /// Sizes the sand floor and places the wall and posts. The 24 panels of 6 make 144 against a
    /// circumference of about 138, so they overlap slightly; a larger radius needs more or wider
    /// panels.
    /// </summary>
    private const float Radius = 22f;

    /// <summary>
    /// Eight beats of 0.25 fill the two-second loop exactly. Low and high thumps alternate, and the
    /// bass rises from 55 to 65 for the last two beats.
    /// </summary>
    private static readonly SoundClip Drums = Synth.Loop("Battle drums", 2, s => Enumerable.Range(0, 8)
        .Select(beat => (ImpactSounds.Thump(s, beat % 2 == 0 ? 60 : 140, 0.16f)
            + s.Saw(beat < 6 ? 55 : 65).LowPass(400).Decay(0.2f) * 0.5f).Delay(beat * 0.25f))
        .Aggregate((all, next) => all + next));

    /// <summary>
    /// Seven notes at half-second steps start between 0 and 3, which leaves the last half second of
    /// the loop as a rest.
    /// </summary>
    private static readonly SoundClip Peace = Synth.Loop("Victory", 4, s => new[] { 262f, 330f, 392f, 523f, 440f, 392f, 330f }
        .Select((pitch, note) => s.Triangle(pitch).Decay(0.6f, attack: 0.01f).Delay(note * 0.5f))
        .Aggregate((all, next) => all + next));

    /// <summary>Also the ground of the oldest player's scene.</summary>
    public static Scenery Ring { get; } = new("Arena", Model) { Start = new Pose(V(0f, 0f, -16f), Quaternion.Identity) };

    public static void Register() => SideScenes.Register("older-waves", Build);

    public static void Place(ResourceEntity entry, Vector3 spot, float yaw = 0f)
    {
        // The pose is set before the spawner is added, because the spawner acts on being enabled
        // and needs its place by then.
        var place = new SceneObject(entry.ResourceName) { Transform = { Pose = new Pose(spot, Quaternion.FromAngles(0f, yaw, 0f)) } };
        place.Add(
            new EntitySpawner { _resourceEntityID = entry.ID, _spawnOnEnable = true, _isProp = entry is not Game.Older.CharacterEntity });
    }

    /// <summary>
    /// The flat white ring of radius 6 marks the trigger made in Build, so the two radii must
    /// change together. The lawn lies 0.02 lower than the arena's floor, which keeps the surfaces
    /// from flickering.
    /// </summary>
    private static IEnumerable<Shape> Model() =>
    [
        Site.Ground(300f, 300f, Grass, Finishes.Lawn, Surfaces.Earth).At(0f, -0.02f, 0f),
        Cylinder(Radius, 0.2f, sides: 40, bevel: 0f).At(0f, -0.1f, 0f).Matte(Sand).Floor(),
        Box(6f, 3f, 0.8f).At(0f, 1.5f, Radius).Matte(Brick).Wall().Around(24),
        (Box(1.2f, 4.4f, 1.2f).At(0f, 2.2f, 0f).Matte(Concrete) + Cone(0.9f, 1f).At(0f, 4.9f, 0f).Matte(Red)).At(0f, 0f, Radius).Around(12),
        Box(2.4f, 1.3f, 0.8f).At(0f, 0.65f, 11f).Matte(Concrete).Wall().Around(4).Yaw(45f),
        Torus(6f, 0.12f, sides: 40).Scale(1f, 0.1f, 1f).Matte(White),
    ];

    private static void Build()
    {
        OlderScenes.AddGameplay(Ring.Start);
        Ring.Build();
        // The player starts at z = -16, so the weapons lie two units ahead.
        Place(OlderWeapons.Rifle, V(0.8f, 0.3f, -14f));
        Place(OlderWeapons.Shotgun, V(-0.8f, 0.3f, -14f));
        Place(OlderCreatures.Cannon, V(4f, 0.1f, -14f));

        var arena = new SceneObject("Waves");
        // One template per kind, listed as often as a wave needs it.
        SceneObject gunner = Enemy(OlderCreatures.SudsGunner), sawyer = Enemy(OlderCreatures.SudsSawyer), hen = Enemy(OlderCreatures.Hen);
        // The gates stand at z = 17, across the ring from the player's start and inside the wall
        // at 22.
        Spawner spawner = arena.Add(new Spawner
        {
            _waves =
            [
                new Wave { Enemies = [sawyer, sawyer, gunner], MaxOnArena = 2 },
                new Wave { Enemies = [hen, sawyer, hen, gunner, sawyer], MaxOnArena = 3 },
                new Wave { Enemies = [Enemy(OlderCreatures.Stomper), hen, gunner], MaxOnArena = 2 },
            ],
            _positions = [.. new[] { -5f, -1.5f, 1.5f, 5f }.Select(x => arena.AddChild("Gate", V(x, 0.1f, 17f)).Transform)],
            _battleMusic = arena.Add(new SoundSource { Spatial = 0f, Loops = true, Volume = 0.25f }),
            _wavesMusic = Drums,
            _clearWaveMusic = InterfaceSounds.Success,
            _betweenWavesMusic = Peace,
            _countDownAudio = arena.Add(new SoundSource { Spatial = 0f }),
            _countClip = InterfaceSounds.Open,
        });

        SceneObject ring = arena.AddChild("Inner ring");
        ring.Layer = Layers.NoRay;
        ring.Add(new SphereCollider { IsTrigger = true, Radius = 6f });
        ring.Add(new ArenaGate { _spawner = spawner });
        Lettering.Flat("STEP IN TO FIGHT", 0.7f).Matte(Brick).AddAsChild(arena, "Invitation", V(0f, 0.02f, -8f));
    }

    /// <summary>A catalogue's creature that also tells the spawner of its death.</summary>
    private static SceneObject Enemy(ResourceEntity entry) => Template.Build(() =>
    {
        // The entry needs an address that resolves to a scene object, and that object must carry
        // an IHealth, as the relay below is built on both.
        SceneObject enemy = Assets.ByAddress.Load<SceneObject>(entry.InteractableObjectReference.Address!)!.Instantiate();
        enemy.Add(
            new DeathRelay { _health = enemy.Require<InteractableObject>().GetInteractive<IHealth>()!, _healthSystem = enemy.Add<HealthSystem>() });
        return enemy;
    });
}
