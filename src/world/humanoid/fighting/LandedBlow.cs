namespace Core.Systems.InteractableSystem;

using Game.HitReactionSystem;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Impacts;
using Tarnwick.Toolkit.Ragdolls;

/// <summary>The thud of a person's blow, the bruise that it leaves, and the way that it drives its victim or a loose thing.</summary>
public sealed class LandedBlow : HitReactor
{
    /// <summary>Whoever stands closer is driven back to here, so that the fist does not come out of their back.</summary>
    private const float ArmsLength = 1.2f;

    private const float FastestShove = 8f;

    /// <summary>The impulse on a loose thing, from a striker of normal size.</summary>
    [Authored] internal float _shove;

    public override string Name => "LANDED BLOW";

    public override void ReactOnHit(HitData data)
    {
        if (!data.Collider.IsAlive() || data.HitSender is not Humanoid striker)
            return;

        ImpactPlayer.Play(ImpactKind.Blunt, data.Collider, data.HitPoint, data.HitNormal.Normalized);
        if (RagdollBone.Of(data.Collider)?.Rig.Root.Get<Humanoid>() is { } person)
        {
            Vector3 forward = striker.Transform.Forward;
            person.Bruise(data.HitPoint, forward);
            float distance = Vector3.Dot(person.Transform.Position - striker.Transform.Position, forward);
            if (person.Size == striker.Size)
                person.RootMotionMovement.Stagger(forward * MathF.Max(ArmsLength * striker.Scale - distance, 0f));

            // The last blow throws its victim, who would otherwise sink down on the spot.
            if (person.IsDead)
                person.RagdollAnimator.Fall();
        }

        if (data.Collider.Body is { IsKinematic: false } body)
            body.AddForceAt((-data.HitNormal * _shove).ClampedTo(FastestShove * body.Mass), data.HitPoint, ForceKind.Impulse);
    }
}
