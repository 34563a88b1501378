namespace Pelloran.Ironrut;

using Tarnwick.Engine.Physics;

/// <summary>Marks the holder of one kind of running gear in a template, and knows on which layers its parts belong.</summary>
public abstract class RunningGearUnit : Component
{
    /// <returns>Null for a part that stays as it is.</returns>
    public abstract int? LayerFor(SceneObject part);
}

/// <summary>Road wheels and their arms.</summary>
public class Create_RoadWheel_Unit : RunningGearUnit
{
    public override int? LayerFor(SceneObject part) =>
        part.Get<Drive_Wheel_Unit>() is null ? LayerUtility.TankReinforceLayer : LayerUtility.TankWheelLayer;
}

/// <summary>Small road wheels on bogies. No tank has any.</summary>
public sealed class Create_RoadWheel_Type89_Unit : Create_RoadWheel_Unit;

/// <summary>The toothed wheels at one end of the tracks.</summary>
public class Create_SprocketWheel_Unit : RunningGearUnit
{
    public override int? LayerFor(SceneObject part) =>
        part.Get<Drive_Wheel_Unit>() is null && part.Get<Static_Wheel_Unit>() is null ? null : LayerUtility.TankWheelLayer;
}

/// <summary>The wheels at the other end.</summary>
public sealed class Create_IdlerWheel_Unit : Create_SprocketWheel_Unit;

/// <summary>The rollers under the upper run of the tracks. No tank has any.</summary>
public sealed class Create_SupportWheel_Unit : RunningGearUnit
{
    public override int? LayerFor(SceneObject part) => LayerUtility.TankWheelLayer;
}

/// <summary>Sprung balls that sway the upper run of the tracks. No tank has any.</summary>
public sealed class Create_SwingBall_Unit : RunningGearUnit
{
    public override int? LayerFor(SceneObject part) => part.Layer == LayerUtility.IgnoreRaycast ? null : LayerUtility.TankReinforceLayer;
}

/// <summary>Tracks that are real chains.</summary>
public sealed class Create_TrackBelt_Unit : RunningGearUnit
{
    private const float SettlingDrag = 15f;

    /// <summary>Holds the hull level, so that the chains settle into a shape to copy. No template sets it.</summary>
    public bool Static_Flag;

    public override int? LayerFor(SceneObject part) => part.Get<SphereCollider>() is null ? null : LayerUtility.TankReinforceLayer;

    protected override void WhenStarted()
    {
        if (Static_Flag && Transform.Parent?.SceneObject.Get<Body>() is { } hull)
            (hull.FrozenPosition, hull.FrozenRotation, hull.LinearDamping) = (Axes.Z, Axes.All, SettlingDrag);
    }
}
