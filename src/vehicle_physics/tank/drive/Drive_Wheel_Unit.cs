namespace Pelloran.Ironrut;

using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>
/// A wheel that is a body of its own and spins about its local y. The cap on its spin is the tank's governor and its brake.
/// </summary>
public sealed class Drive_Wheel_Unit : Component
{
    /// <summary>A body that may not spin at all cannot tilt either, and would pin the hull that it is hinged to.</summary>
    private const float LowestSpinCap = 0.01f;

    public Body This_Rigidbody = null!;
    public bool Is_Left;
    public Drive_Wheel_Parent_Unit Parent_Script = null!;

    private float? storedRadius;

    /// <summary>Makes all wheels of a tank pass through its hull.</summary>
    public static void PassThrough(List<Collider> hull, SceneObject tank)
    {
        foreach (Collider wheel in tank.GetAllInChildren<Drive_Wheel_Unit>().SelectMany(wheel => wheel.GetAll<Collider>()))
            hull.ForEach(collider => PhysicsWorld.IgnorePair(collider, wheel));
    }

    public void MainBody_Destroyed_Linkage() => Lock();

    public void Track_Destroyed_Linkage(bool isLeft)
    {
        if (isLeft != Is_Left)
            return;

        Lock();

        // The collider includes the thickness of the track, which is gone now.
        if (Get<SphereCollider>() is { } sphere && Get<MeshVisual>()?.Mesh is { } mesh)
            (storedRadius, sphere.Radius) = (sphere.Radius, mesh.Bounds.Extents.X);
    }

    public void Track_Repaired_Linkage(bool isLeft)
    {
        if (isLeft != Is_Left)
            return;

        IsEnabled = true;
        if (storedRadius is { } radius)
            Require<SphereCollider>().Radius = radius;
    }

    protected override void EachPhysicsStep() => Control_Rigidbody();

    private void Control_Rigidbody()
    {
        This_Rigidbody.MaxSpin = MathF.Max(Parent_Script.Max_Angular_Velocity, LowestSpinCap);
        This_Rigidbody.AngularDamping = Is_Left ? Parent_Script.Left_Angular_Drag : Parent_Script.Right_Angular_Drag;
        This_Rigidbody.AddLocalTorque(Vector3.Up * (Is_Left ? Parent_Script.Left_Torque : Parent_Script.Right_Torque));
    }

    private void Lock()
    {
        This_Rigidbody.AngularDamping = float.PositiveInfinity;
        IsEnabled = false;
    }
}
