namespace HelicopterPhysics.Physics;

using Tarnwick.Engine.Physics;

/// <summary>The base of whatever pushes the body beside it in every physics step.</summary>
public abstract class HelicopterBaseRigidbodyController : Component
{
    protected Body Rb { get; private set; } = null!;

    protected override void WhenCreated() => Rb = Get<Body>()!;

    protected override void EachPhysicsStep()
    {
        if (Rb.IsAlive())
            HandlePhysics();
    }

    protected abstract void HandlePhysics();
}
