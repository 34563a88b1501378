/*
 * Adds each push to the piece's local position, so pushes pile up relative to its parent, and
 * restoring returns it to the position recorded in WhenCreated.
 */
namespace Kestrow;

/// <summary>A damageable piece that impacts also push out of place.</summary>
public class MoveableDO : DamageableObject
{
    public Vector3 InitialPos { get; private set; }

    public virtual void MoveObject(Vector3 damageVelocity) => Transform.LocalPosition += damageVelocity;

    public override void RestoreObject()
    {
        base.RestoreObject();
        Transform.LocalPosition = InitialPos;
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        InitialPos = Transform.LocalPosition;
    }
}
