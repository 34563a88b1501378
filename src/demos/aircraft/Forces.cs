/*
 * Adds the same force, movementDirection times maxSpeed, to Rb on each HandlePhysics call.
 */
namespace HelicopterPhysics.Physics;

/// <summary>A test rig: a steady push.</summary>
public sealed class Forces : HelicopterBaseRigidbodyController
{
    /// <summary>
    /// Multiplies the force; it does not limit the speed reached.
    /// </summary>
    public float maxSpeed = 1f;
    public Vector3 movementDirection = Vector3.Forward;

    protected override void HandlePhysics() => Rb.AddForce(movementDirection * maxSpeed);
}
