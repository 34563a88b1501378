/*
 * Builds two heavy creatures that walk on an animated skeleton and strike with one foot.
 * BuildSlammer and BuildStomper set the size, the solids and the attack, then BuildBeast adds the
 * figure, its motions and the links between body, animator and attack. The name of the blow ties
 * these together: BeastMotions puts it into the strike clip as an event, and the attack listens
 * through the BeastAnimator. The skeleton is in the species' own units and scaled afterwards,
 * while solids and ranges are given at full size.
 */
namespace Tarnwick.Data.Older;

using Game.InteractiveSystem;
using Tarnwick.Data.Creatures;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Posing;
using Tarnwick.Data.Sound;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

// The large creatures, which raise a foot and bring it down on whatever is before them.
public static partial class OlderCreatures
{
    /// <summary>
    /// Used both for the key where the foot is down and for the event in the clip, so the blow
    /// cannot drift away from the picture.
    /// </summary>
    private const float BlowLands = 0.75f;

    /// <summary>
    /// Made on first use and then kept, so beasts of one kind share a skeleton and its clips.
    /// </summary>
    private static Mossback Mossback => field ??= new Mossback();

    private static Gnasher Gnasher => field ??= new Gnasher();

    private static InteractableObject BuildSlammer(string name)
    {
        var body = new LoneBody(name, 1f, 3f, Mossback.Voice, Surfaces.Flesh) { Health = 600, Mass = 500f, Range = 2.8f };
        // The solids lie along Z and overlap: the trunk runs from -2.6 to 1.7 and the head from
        // 1.4 to 3.4. They are added before Complete, so they are on the root when the creature's
        // colliders are read.
        var creature = new Skibidi
        {
            HeadCollider = body.AddSolid(new Vector3(0f, 2.65f, 2.4f), radius: 0.72f, length: 2f),
            TrunkColliders = [body.AddSolid(new Vector3(0f, 2.15f, -0.45f), radius: 1.1f, length: 4.3f)],
        };
        var slam = new GorillaAttack { _hitForce = Toss(9f) };
        // The out argument writes the striking bone straight into the attack's field, so the
        // grabber, which needs that bone, can only be made afterwards.
        InteractableObject beast = BuildBeast(body, creature, Mossback, scale: 2.4f, "paw_r", slam, GorillaAttack.Event, out slam._hand);
        slam._grabber = body.Root.Add(new CharacterObjectGrabber { _physicalRoot = slam._hand, _visualRoot = slam._hand });
        return beast;
    }

    private static InteractableObject BuildStomper(string name)
    {
        var body = new LoneBody(name, 0.9f, 3.2f, Gnasher.Voice, Surfaces.Flesh) { Health = 800, Mass = 500f, Range = 2.6f };
        var creature = new Skibidi
        {
            HeadCollider = body.AddSolid(new Vector3(0f, 2.65f, 2.2f), radius: 0.8f, length: 2.3f),
            TrunkColliders =
            [
                body.AddSolid(new Vector3(0f, 2f, 0.1f), radius: 0.9f, length: 2.9f),
                body.AddSolid(new Vector3(0f, 1.7f, -2.5f), radius: 0.38f, length: 3.1f),
            ],
        };
        var stomp = new StompAttack { _stompForce = Toss(12f) };
        InteractableObject beast = BuildBeast(body, creature, Gnasher, scale: 1.2f, "foot_r", stomp, StompAttack.Event, out stomp._foot);
        ParticleEmitter dust = ParticleEffects.Puffs(Palette.Sand, count: 24, size: 1.2f, spread: 85f);
        (dust.PlaysWhenEnabled, dust.Ending) = (false, EmitterEnding.Stay);
        // The quarter turn about X sets the emitter's forward axis upright. The dust neither plays
        // when enabled nor goes away at its end, so the same emitter serves each stomp.
        stomp._stompEffect = body.Root.AddChild("Dust", localRotation: Quaternion.FromAngles(-90f, 0f, 0f)).Add(dust);
        return beast;
    }

    /// <summary>
    /// A velocity change takes no account of mass, so 9 adds the same speed to a light thing and a
    /// heavy one.
    /// </summary>
    private static ForceParameters Toss(float speed) => new() { _force = speed, _forceMode = ForceKind.VelocityChange };

    private static InteractableObject BuildBeast(
        LoneBody body, Skibidi creature, Species species, float scale, string foot, AreaAttack attack, string blow, out Transform striker)
    {
        SceneObject model = body.Root.AddChild("Model"), figure = model.AddChild("Animator");
        Transform[] bones = species.Skeleton.Build(figure);
        species.Body.AddTo(figure.AddChild("Body"), bones);
        species.Ornaments[0].AddTo(figure.AddChild("Ornament"), bones);
        // Scales the mesh and bones together, but not the colliders, which sit on the root.
        figure.Transform.LocalScale = Vector3.One * scale;
        striker = bones[species.Skeleton.IndexOf(foot)];
        RigAnimator animator = figure.Add(new RigAnimator { Controller = BeastMotions(species, foot, blow) });

        // Tips the outer model object, while the animator moves the figure inside it, so the two
        // do not write to the same transform.
        creature.DeadAnimation = LoneBody.AddCollapse(model, new Vector3(0f, 0f, 80f), lift: body.Radius * 0.8f);
        // The head handed over is a bare child at body height, so HeadLook turns that and leaves
        // the animated bones to the clips.
        InteractableObject beast = body.Complete(creature, body.Root.AddChild("Gaze", Vector3.Up * body.Height).Transform);
        // Strides grow with the figure, so the running speed is scaled too. The rigid body exists
        // only after Complete.
        attack._animatorEventsProvider = body.Root.Add(
            new BeastAnimator
            {
                _animator = animator,
                _creature = creature,
                _body = beast.Rigidbody!,
                _runningSpeed = species.Speed.Run * scale
            });
        (attack._ignoreColliders, attack._castLayer) = (creature.Colliders, GameLayers.Things | GameLayers.Bones);
        (attack._source, attack._attackClip) = (body.Root.Add(new SoundSource { Pitch = 0.6f, Volume = 0.6f }), ImpactSounds.Explosion[0]);
        (attack._castRadius, attack._explosionRadius, attack._upwardsModifier) = (2.6f, 6f, 1.5f);
        // Added last, when its event source, colliders and sounds are filled in.
        body.Root.Add(attack);
        return beast;
    }

    private static MotionController BeastMotions(Species species, string foot, string blow)
    {
        KeyPose stand = species.Clips.Stand;
        // Offsets are fractions of the hip height, so one recipe fits both species.
        Vector3 ahead = species.Skeleton[foot].Position.Horizontal + Vector3.Forward * (0.3f * species.HipHeight);
        KeyPose raised = stand.Turn(Species.Hips, -16f).Turn(Species.Jaw, 35f).Plant(foot, ahead + Vector3.Up * (0.6f * species.HipHeight));
        KeyPose landed = stand.Shift(Species.Hips, 0f, -0.14f * species.HipHeight, 0f).Plant(foot, ahead);
        // The foot rises for 0.6, drops within 0.15 and takes another 0.75 to return to the stand.
        MotionClip strike =
            new Timeline(stand).At(0.6f, raised).At(BlowLands, landed).At(1.5f, stand).Draft("Strike").Event(blow, BlowLands).Bake();
        // Exits name their target state, so the strings must match. Strike leads only to Moving,
        // so a death during a blow reaches Dead by way of Moving, and Dead has no exit.
        return new MotionController(new MotionLayer(
            new MotionState("Moving", species.Clips.Gaits(BeastAnimator.Pace))
            {
                Exits = [new("Dead", 0.2f, When.On(BeastAnimator.Dead)), new("Strike", 0.15f, When.On(BeastAnimator.Striking))],
            },
            new MotionState("Strike", strike) { Exits = [new("Moving", 0.15f) { After = 0.9f }] },
            new MotionState("Dead", ClipDraft.Still("Dead", species.Clips.Crouched).Bake())));
    }
}
