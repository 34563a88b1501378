namespace Game.HitReactionSystem;

using Tarnwick.Engine.Physics;

/// <summary>The strength of a strike.</summary>
public enum HitForce { Weak, Strong }

/// <summary>One punch, kick or swing that landed. The normal is as long as the striker is tall, with 1 for an ordinary person.</summary>
public sealed record HitData(HitForce HitForce, Vector3 HitPoint, Vector3 HitNormal, Collider Collider, IHitter? HitSender)
{
    /// <summary>Whether whoever has been struck is too big to mind.</summary>
    public bool IsTrifleTo(Transform victim) => HitNormal.Length() < 0.9f * victim.WorldScale.Y;
}
