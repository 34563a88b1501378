using Tarnwick.Engine.Physics;

/// <summary>A developer's bumper: it loosens and pushes away each body part that touches it.</summary>
public sealed class TestCharacterKnockOuter : Component
{
    [Authored] internal CollisionListener _collisionObserver = null!;
    [Authored] internal ForceParameters _forceParameters = null!;

    protected override void WhenCreated() => _collisionObserver.OnCollisionEnterCaught += KnockOut;

    private void KnockOut(Contact contact)
    {
        if (contact.Collider.Get<IRelaxable>() is not { } part)
            return;

        part.Relax(new RelaxInfo(-1f));
        contact.Body?.AddForce(-contact.Normal * _forceParameters.Force, _forceParameters.ForceMode);
    }
}
