/*
 * Moves a body by holding it kinematic for one physics step, then restoring its settings and
 * launching it. A body that was kinematic before is only moved, without a push. After each wait
 * the routine checks that the body still lives.
 */
namespace Core.Systems.InteractableSystem;

using Tarnwick.Engine.Physics;

public partial class InteractableObject
{
    /// <summary>
    /// Moves the entity's own body, which leaves with <paramref name="addedForce"/> as its velocity. Without a body it stays.
    /// </summary>
    public void Teleport(Vector3 position, Vector3 addedForce, float minimalVelocity = 0f) =>
        StartRoutine(TeleportRoutine(position, addedForce, minimalVelocity));

    public IEnumerator<Wait> TeleportRoutine(Vector3 position, Vector3 addedForce, float minimalVelocity = 0f)
    {
        if (!TryGet(out Body? body))
            yield break;

        bool wasKinematic = body.IsKinematic;
        bool interpolated = body.Interpolates;
        body.IsKinematic = true;
        body.Interpolates = false;
        body.Position = position;
        yield return Wait.PhysicsStep;

        if (!body.IsAlive())
            yield break;

        body.Interpolates = interpolated;
        if (wasKinematic)
            yield break;

        body.IsKinematic = false;
        // Old motion is cleared so that the push becomes the whole velocity: a body moving at 10
        // and pushed by 3 leaves at 3.
        body.Velocity = Vector3.Zero;
        body.AngularVelocity = Vector3.Zero;
        body.AddForce(addedForce, ForceKind.VelocityChange);
        if (minimalVelocity <= 0f)
            yield break;

        yield return Wait.PhysicsStep;
        if (body.IsAlive())
            SpeedUp(body, minimalVelocity, addedForce);
    }

    private static void SpeedUp(Body body, float minimalSpeed, Vector3 pushFromRest)
    {
        float speed = body.Velocity.Length();
        // At rest there is no direction to scale and the division would be by zero, so the first
        // push is given again.
        if (speed <= minimalSpeed)
            body.AddForce(speed > 0f ? body.Velocity * (minimalSpeed / speed) : pushFromRest, ForceKind.VelocityChange);
    }
}
