namespace Game.HitReactionSystem;

using Tarnwick.Engine.Physics;

/// <summary>The strength of a strike.</summary>
public enum HitForce { Weak, Strong }

/// <summary>One punch, kick or swing that landed.</summary>
public sealed record HitData(HitForce HitForce, Vector3 HitPoint, Vector3 HitNormal, Collider Collider, IHitter? HitSender);
