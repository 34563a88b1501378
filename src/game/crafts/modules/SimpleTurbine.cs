namespace CodeBase.Gameplay.Crafts;

using Tarnwick.Engine.Physics;

/// <summary>A jet that pushes straight ahead for as long as it is on.</summary>
public sealed class SimpleTurbine : PoweredModule
{
    [Authored] internal Transform _forcePosition = null!;
    [Authored] internal float _force;

    public override string Name => "TURBINE";

    protected override void EachPhysicsStep()
    {
        if (!IsActive)
            return;

        // The transforms trail the body between steps, and a thrust that trails it would twist the craft.
        Vector3 place = Rigidbody.Position + Rigidbody.Rotation * Transform.PointToLocal(_forcePosition.Position);
        Rigidbody.AddForceAt(Rigidbody.Rotation * Vector3.Forward * _force, place, ForceKind.Acceleration);
    }
}
