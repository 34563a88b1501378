/*
 * Turns its collider into a trigger and pushes the bodies inside it away from the tank, for as
 * long as they overlap.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Physics;

/// <summary>Shoves bodies out of a moving tank's way.</summary>
public sealed class Extra_Collider_Collision_Control_Unit : Component
{
    public float Collision_Impact_Force;

    private Drive_Control_Unit? driveScript;

    public void MainBody_Destroyed_Linkage() => SceneObject.Destroy();

    protected override void WhenStarted()
    {
        Require<Collider>().IsTrigger = true;
        driveScript = GetInParents<Drive_Control_Unit>();
    }

    protected override void WhileInTrigger(Collider other)
    {
        if (!driveScript.IsAlive() || other.Body is not { } body)
            return;

        // The push grows with the tank's share of its top speed: an impact force of 100 at half
        // speed gives 50.
        float force = Collision_Impact_Force * driveScript.Current_Velocity / driveScript.Max_Speed;
        body.AddForce((body.Position - driveScript.Transform.Position).Normalized * force, ForceKind.Impulse);
    }
}
