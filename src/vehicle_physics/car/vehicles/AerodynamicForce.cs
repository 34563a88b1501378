/*
 * Adds a speed-scaled force to the body of a parent vehicle while that vehicle is moving, and
 * removes itself at the start if there is no such vehicle.
 */
namespace Kestrow;

/// <summary>A wing: pushes on the vehicle at its own place, the harder the faster it goes.</summary>
public sealed class AerodynamicForce : Component
{
    public float MaxForvardForce;
    public float MaxUpForce = -1000f;
    public float MaxSpeed = 100f;

    private VehicleController? _vehicle;

    protected override void WhenStarted()
    {
        _vehicle = GetInParents<VehicleController>();
        if (_vehicle is not null)
            return;

        Log.Error("VehicleController not found");
        DestroyComponent();
    }

    protected override void EachPhysicsStep()
    {
        if (_vehicle is not { VehicleDirection: not 0 })
            return;

        // At half of MaxSpeed half the force acts, and above MaxSpeed it grows no further. It
        // turns with the wing, so a negative MaxUpForce presses towards the wing's own underside.
        Vector3 force = new Vector3(0f, MaxUpForce, MaxForvardForce) * Maths.Clamp01(_vehicle.CurrentSpeed / MaxSpeed);
        _vehicle.RB.AddForceAt(Transform.DirectionToWorld(force), Transform.Position);
    }
}
