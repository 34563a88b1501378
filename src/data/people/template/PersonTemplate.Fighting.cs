namespace Tarnwick.Data.People;

using CodeBase.Infrastructure.Systems.HitSystem.Reactors;
using Core.Systems.InteractableSystem;
using Game.HitReactionSystem;
using Tarnwick.Data.People.Clips;
using Tarnwick.Engine.Animation;

public static partial class PersonTemplate
{
    private const float BlowSpeed = 1.15f;

    /// <summary>The impulse on a loose thing for each point of damage.</summary>
    private const float ShovePerDamage = 5f;

    private static void AddFighting(Humanoid person, float flinchSpeed)
    {
        person._switchBetweenModesDuration = 0.2f;
        person._hits =
        [
            Strike(FightClips.Jab, HumanBone.LeftHand, damage: 10f),
            Strike(FightClips.Cross, HumanBone.RightHand, damage: 15f),
            Strike(FightClips.Hook, HumanBone.RightHand, damage: 15f),
            Strike(FightClips.Uppercut, HumanBone.RightHand, damage: 20f, knockout: 130f),
            Strike(FightClips.Pound, HumanBone.RightHand, damage: 15f, reachesDown: true),
        ];
        person._kicks =
        [
            Strike(FightClips.FrontKick, HumanBone.RightFoot, damage: 20f, knockout: 230f, reachesDown: true),
            Strike(FightClips.RoundKick, HumanBone.RightFoot, damage: 25f, knockout: 190f),
        ];
        person._hitReacts =
        [
            Reaction(HitReactionType.HeadFront, FightClips.HeadHitFront, flinchSpeed),
            Reaction(HitReactionType.BodyFront, FightClips.BodyHitFront, flinchSpeed),
            Reaction(HitReactionType.HeadBack, FightClips.HeadHitBack, flinchSpeed),
            Reaction(HitReactionType.BodyBack, FightClips.BodyHitBack, flinchSpeed),
        ];
        person._blocks = [new HumanoidBlock { Name = "Block", ClipTransition = { Clip = FightClips.Block } }];
    }

    /// <param name="knockout">The impulse that fells the victim; without one they only flinch.</param>
    private static SimpleStrike Strike(MotionClip clip, HumanBone bone, float damage, float knockout = 0f, bool reachesDown = false)
    {
        // Beyond the ankle or the wrist.
        float reach = bone == HumanBone.RightFoot ? 0.04f : 0.12f;

        // The window opens as the limb starts forward, as by the time it is out it has passed someone who stands close.
        var strike = new SimpleStrike
        {
            Name = clip.AssetName,
            ReachesDown = reachesDown,
            AttackAction = CharacterAction.Of(clip, BlowSpeed, fadeSeconds: 0.08f),
            _targetBone = bone,

            // Nobody gets close enough to a giant's legs to touch more than the capsule that he stands in.
            _layerMask = Flesh | LayerMask.Of(Layers.PhysicalObject, Layers.Character, Layers.Player),
            _hitSphereRadius = 0.2f + reach,
            _hitSpherePosition = Vector3.Down * reach,
            _startAttackTime = FightClips.ProgressOf(clip, PersonEvents.Whoosh),
            _stopAttackTime = FightClips.ProgressOf(clip, PersonEvents.EndHit),
        };
        if (bone != HumanBone.RightFoot)
            strike.AttackAction.ClipTransition.MaskedClip = FightClips.OnTheRun(clip);

        HitReactor effect = knockout > 0f ? new KnockoutAfterHit { _hitForce = knockout } : new StunAfterHit();
        var harm = new DealDamageAfterHit { _damageParameters = new DamageParameters { _damageCount = damage } };
        strike.Reactors = [effect, harm, new LandedBlow { _shove = damage * ShovePerDamage }];
        return strike;
    }

    private static HumanoidHitReaction Reaction(HitReactionType type, MotionClip clip, float speed) =>
        new() { Name = clip.AssetName, HitReaction = type, ClipTransition = { Clip = clip, Speed = speed, FadeSeconds = 0.04f } };
}
