/*
 * Attaches to a built character one component for each state it can later be put into, such as
 * anger, giant size or super speed, and wires it to parts that earlier steps of Build left.
 * AddModifiers looks those parts up once and hands the same instances to several modifiers. The
 * private helpers make the supporting components that a single modifier uses. AddWind stands
 * apart: Build does not call it, and the catalogue passes it as an extra step for the player.
 */
namespace Tarnwick.Data.Older.Characters;

using Game.Character;
using Game.DismembermentSystem;
using Game.InteractiveSystem;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Older.Puppets;
using Tarnwick.Data.Sound;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Graphs;

// What a syringe can make of a character.
public static partial class CharacterTemplate
{
    /// <summary>
    /// Fifty times the default health of 100 in Build. It goes only into the parameters held by
    /// HumanTitanable, so the character's own health starts unaffected.
    /// </summary>
    private const int TitanHealth = 5000;

    /// <summary>
    /// One instance goes to the MeshSpeedGhost of each character, so editing it at run time is not
    /// a per-character change.
    /// </summary>
    private static readonly Material AfterImage = new() { Color = Palette.Sky.WithAlpha(0.22f), Blending = Blending.Transparent, IsLit = false };

    /// <summary>
    /// Synthesised on the first read and then kept in the property's backing field, so the cost
    /// falls on the first character with wind and later ones reuse the clip.
    /// </summary>
    private static SoundClip Wind => field ??= Synth.Loop("Rushing air", 1.5f, s => s.Noise().BandPass(520, 0.8f));

    private static void AddModifiers(CharacterParts character)
    {
        // These lookups rely on earlier steps: AddBody puts the GraphOwner on the root, and
        // AddSenses the TargetCollector below the walker.
        RagdollCharacterController body = character.Controller;
        (TargetCollector sight, GraphOwner mind) = (character.Find<TargetCollector>(), character.Find<GraphOwner>());
        Dismemberment cuts = character.Find<Dismemberment>();
        // Starts disabled. The big head and the titan modifiers share this one component, so both
        // work on the same scale.
        PuppetScaling scaling = character.Root.Add(
            new PuppetScaling { puppet = body.Puppet, animator = character.Puppet.Animator, rb = character.Puppet.Body, IsEnabled = false });
        // Anger and calm get the same collector and graph owner and differ only in the graph.
        // HumanTitanable holds that owner too, with the Titan graph.
        character.Entity.With(
            new HumanAngry { _targetCollector = sight, _graphOwner = mind, _graph = OlderMinds.Fighter },
            new HumanCalm { _targetCollector = sight, _graphOwner = mind, _graph = OlderMinds.Bystander },
            new HumanBigHead { _puppetScaling = scaling, _character = body },
            new HumanImmortable { _dismemberment = cuts, _healthContainer = character.Health, _meshRenderersContainer = character.Renderers },
            new HumanInvisibility { _meshRenderersContainer = character.Renderers, _target = body, _health = body },
            new HumanRelaxable { _puppet = body.Puppet, _puppetBehaviour = character.Puppet.Balance, _characterAnimator = character.Animator },
            new HumanSuperJump { _megaJump = AddMegaJump(character) },
            new HumanSuperSpeed { _speedGhost = AddSpeedGhost(character), _motorAnimation = character.Puppet.Motor.Animation! },
            new HumanTitanable
            {
                _puppetScaling = scaling,
                _character = body,
                _titanBehaviour = PersonPuppet.AddBalance(character.Puppet, "Titan balance"),
                _dismemberment = cuts,
                _collisionDamage = character.Find<CollisionDamage>(),
                _healthContainer = character.Health,
                _titanHealth = new HealthParameters { _maxHealth = TitanHealth },
                _titanGraph = OlderMinds.Titan,
                _graphOwner = mind,
                _attacks = [AddTitanAttacks(character)],
                _titanAnimator = CharacterMotions.Titan,
            });
    }

    /// <summary>
    /// MovementSounds must be on the character before this runs, since its footstep source is read
    /// at once and reused for the jump clip.
    /// </summary>
    private static MegaJump AddMegaJump(CharacterParts character) => character.Root.Add(new MegaJump
    {
        _root = character.Walker.AddChild("Soles", localRotation: Quaternion.FromAngles(-90f, 0f, 0f)).Transform,
        _jumpParticles = character.Root.AddChild("Jump dust").Add(ParticleEffects.Puffs(Palette.Sand, 12, 0.35f, spread: 85f).OnCue()),
        _character = character.Puppet.Motor,
        _jumpForce = 9f,
        _footSource = character.Find<MovementSounds>()._footstepSoundSource,
        _jumpClip = ImpactSounds.Wood[0],
    });

    /// <summary>
    /// Returns the added component so that HumanSuperSpeed can hold it. The renderers container it
    /// reads is the one AddBody filled in.
    /// </summary>
    private static MeshSpeedGhost AddSpeedGhost(CharacterParts character) => character.Root.Add(new MeshSpeedGhost
    {
        _grostRoot = character.Renderers.RenderersRoot,
        _meshRenderersContainer = character.Renderers,
        _ghostMaterial = AfterImage,
        _destroyGhostAfter = 0.45f,
    });

    /// <summary>For the player's body, which is near enough to be heard falling.</summary>
    public static void AddWind(CharacterParts character) => character.Root.Add(new WindAudio
    {
        _rigidbody = character.Puppet.Puppet.Hips.Body,
        _audioSource = character.Walker.AddChild("Wind").Add(new SoundSource { Clip = Wind, Volume = 0f }),
        _minSpeed = 9f,
        _maxSpeed = 35f,
        _minPitch = 0.7f,
        _maxPitch = 1.5f,
        _maxVolume = 0.5f,
    });

    /// <summary>
    /// Gathers both titan blows under one child of the walker, which HumanTitanable receives as its
    /// only entry in _attacks.
    /// </summary>
    private static SceneObject AddTitanAttacks(CharacterParts character)
    {
        SceneObject attacks = character.Walker.AddChild("Titan attacks");
        // Switched off before anything is added, so the sound, the dust and the blows join an
        // object that is already inactive.
        attacks.SetActive(false);
        RigAnimator animator = character.Puppet.Animator;
        SoundSource source = attacks.Add(new SoundSource { Pitch = 0.6f, Volume = 0.6f });
        // Both blows share this instance, so tuning it changes them together. As a velocity change
        // it ignores mass: a light crate and a heavy body gain the same 12.
        var toss = new ForceParameters { _force = 12f, _forceMode = ForceKind.VelocityChange };
        ParticleEmitter dust = attacks.AddChild("Dust", localRotation: Quaternion.FromAngles(-90f, 0f, 0f))
            .Add(ParticleEffects.Puffs(Palette.Sand, count: 24, size: 0.3f, spread: 85f).OnCue());
        // Only what differs between the blows is set here, chiefly the limb; the loop below gives
        // them the rest.
        AreaAttack[] blows =
        [
            new StompAttack { _foot = animator.Bone(HumanBone.RightFoot)!, _stompEffect = dust, _stompForce = toss },
            new GorillaAttack { _hand = animator.Bone(HumanBone.RightHand)!, _grabber = character.Find<CharacterHandling>(), _hitForce = toss },
        ];
        // Common settings go in through the base type. The character's own colliders are the ones
        // to ignore, and the cast radius of 3.5 is half the explosion radius of 7.
        foreach (AreaAttack blow in blows)
        {
            (blow._animatorEventsProvider, blow._ignoreColliders) = (character.Animator, character.Colliders);
            (blow._source, blow._attackClip, blow._castLayer) = (source, ImpactSounds.Explosion[0], GameLayers.Things | GameLayers.Bones);
            (blow._castRadius, blow._explosionRadius, blow._upwardsModifier) = (3.5f, 7f, 1.5f);
            // Added last, so the object receives a blow whose fields are already filled in.
            attacks.Add(blow);
        }

        return attacks;
    }
}
