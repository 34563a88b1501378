namespace Game.InteractiveSystem;

using Pelloran.Ironrut;
using Tarnwick.Engine.Physics;

/// <summary>A tank's sight: how far it is zoomed in, and what the gun points at.</summary>
public sealed class TankAim
{
    /// <summary>How many degrees the view may look past the gun's limits.</summary>
    private const float PitchMargin = 2f;

    public ObserveSetup ObserveSetup { get; set; } = null!;

    public float Sensitivity { get; set; } = 0.8f;

    public float ReticleRotationTargetDistanceMin { get; set; } = 5f;

    public float ReticleRotationTargetDistanceMax { get; set; } = 1024f;

    /// <summary>Degrees a second.</summary>
    public float ReticleRotationSpeed { get; set; } = 2f;

    /// <summary>The field of view without magnification.</summary>
    public float MagnificationFovMin { get; set; }

    public float MagnificationFovMax { get; set; }

    public float MagnificationSensitivity { get; set; } = 0.3f;

    /// <summary>0 while the gun points at nothing.</summary>
    public float HitDistance { get; private set; }

    public float HitDistanceMax { get; set; } = 1024f;

    public Vector3 HitPoint { get; private set; }

    public Vector3 TargetPoint { get; private set; }

    public float Magnification { get; set; }

    public void LimitViewTo(Cannon_Vertical_Unit? gun)
    {
        if (gun is null)
            return;

        ObserveSetup.RotationClampOverrideEnabled = true;
        ObserveSetup.RotationClampOverridePitchMin = gun.Max_Elevation + PitchMargin * MathF.Sign(gun.Max_Elevation);
        ObserveSetup.RotationClampOverridePitchMax = gun.Max_Depression + PitchMargin * MathF.Sign(gun.Max_Depression);
    }

    public void ApplyMagnification()
    {
        Magnification = Maths.Clamp01(Magnification);
        ObserveSetup.RotationSensitivityOverrideEnabled = true;
        ObserveSetup.FovOverrideValue = Maths.Lerp(MagnificationFovMin, MagnificationFovMax, Magnification);
        ObserveSetup.RotationSensitivityOverrideValue = Maths.Lerp(Sensitivity, MagnificationSensitivity, Magnification);
    }

    /// <summary>One frame's turn of a range ring, which goes through its sweep from the nearest distance to the furthest.</summary>
    public float TurnReticle(float angle, float start, float sweep)
    {
        float share = Maths.InverseLerp(ReticleRotationTargetDistanceMin, ReticleRotationTargetDistanceMax, HitDistance);
        return Maths.MoveTowards(angle, start + share * sweep, ReticleRotationSpeed * Clock.DeltaTime);
    }

    /// <summary>Looks along the barrel, if there still is one.</summary>
    public void Trace(TankInput input)
    {
        HitDistance = 0f;
        if (input.CannonVertical.IfAlive()?.BulletGenerator?.Transform is not { } muzzle)
            return;

        if (Cast.Ray(muzzle.Position, muzzle.Forward, out RayHit hit, HitDistanceMax, LayerUtility.TankAimLayerMask, Triggers.Ignore))
            (HitPoint, HitDistance) = (hit.Point, hit.Distance);
        else
            HitPoint = muzzle.Position + muzzle.Forward * HitDistanceMax;

        TargetPoint = input.AimingControl!.Target_Position;
    }
}
