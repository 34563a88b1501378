/*
 * Handles one contact of a cutting edge, and only when a DeformableSystem is found from the struck
 * collider upwards. The victim is painted first, then the impact effect plays, then the struck
 * body loses attachment and takes damage.
 */
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Impacts;
using Tarnwick.Toolkit.Painting;

/// <summary>An edge that cuts the bodies it touches: it marks them, weakens the struck part and damages it.</summary>
public sealed class CollisionPainter : CollisionActor
{
    [Authored] internal PaintBrush[] _bloodDecals = [];
    [Authored] internal PaintBrush[] _clothDecals = [];
    [Authored] internal int _detachValue;
    [Authored] internal int _damage;
    [Authored] internal ImpactKind _impactTagMask = ImpactKind.Blade;

    public override void CollisionAction(Contact collision)
    {
        if (collision.Collider.GetInParents<DeformableSystem>() is not { } victim)
            return;

        victim.Paint(_bloodDecals, _clothDecals, collision.Point, Quaternion.Looking(-collision.Normal, Transform.Forward));
        ImpactPlayer.Play(_impactTagMask, collision.Collider, collision.Point, collision.Normal);
        // Scenery-like contacts without a body, and bodies lacking the interface, skip this step
        // and the next separately.
        collision.Body?.Get<IDetachable>()?.ReduceAttach(_detachValue, DetachType.Cut);
        collision.Body?.Get<IDamageable>()?.TakeDamage(new Damage(_damage));
    }
}
