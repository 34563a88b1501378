/*
 * Each refresh scales the distance to the aimed point into a reading, eases the shown reading
 * towards it and turns the wheel to match. FindParts gathers the camera and the aiming script that
 * this needs. The wheel is shown only while the gun camera is enabled, and without an aiming
 * script it keeps its last angle.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Rendering;

/// <summary>Turns the sight's range wheel to the distance of the aim.</summary>
public sealed class ReticleWheel_Control_Unit : TankHudUnit
{
    private const float SlowsWithin = 500f;
    private const float HalfTurn = 180f;

    public string ReticleWheel_Name = "Reticle_Wheel";
    public Camera Gun_Camera = null!;
    public float Speed = 1000f;

    /// <summary>The reading at half a turn.</summary>
    public float Max_Distance = 4000f;

    /// <summary>The reading for each metre.</summary>
    public float Multiplier = 2f;

    private Aiming_Control_Unit? aimingScript;
    private float currentDistance;

    protected override string ElementName => ReticleWheel_Name;

    public void Turret_Destroyed_Linkage() => Retire();

    protected override string? FindParts()
    {
        Gun_Camera ??= Require<Camera>();
        aimingScript = GetInParents<Aiming_Control_Unit>();
        return null;
    }

    protected override bool Refresh()
    {
        if (Gun_Camera.IsEnabled && aimingScript is not null)
            Rotation_Controll(Vector3.Distance(Transform.Position, aimingScript.Target_Position) * Multiplier);

        return Gun_Camera.IsEnabled;
    }

    private void Rotation_Controll(float target)
    {
        // The step shrinks once the gap is below SlowsWithin: with a gap of 250 the reading moves
        // at half of Speed.
        float step = Clock.DeltaTime * Speed * Maths.Clamp01(MathF.Abs(target - currentDistance) / SlowsWithin);
        currentDistance = Maths.MoveTowards(currentDistance, target, step);
        // By default, 1000 metres read as 2000, which is half of Max_Distance and so 90 degrees.
        Element.Transform.LocalAngles = Element.Transform.LocalAngles with { Z = currentDistance / Max_Distance * HalfTurn };
    }
}
