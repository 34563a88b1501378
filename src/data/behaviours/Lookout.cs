namespace Tarnwick.Data.Behaviours;

using Tarnwick.Data.Entities;
using Tarnwick.Toolkit.Sensors;

/// <summary>The eyes of a turret or an armed vehicle.</summary>
public static class Lookout
{
    private const float SecondsBetweenGlances = 0.3f;

    /// <summary>
    /// Adds a sensor for the living and working things that are in plain view. It passes over its carrier and the driver.
    /// </summary>
    public static AreaSensor AddTo(SceneObject root, Vector3 eye, float range) => root.AddChild("Lookout", eye).Add(new AreaSensor
    {
        Radius = range,
        PulseInterval = SecondsBetweenGlances,
        RequiresBody = true,
        DetectsLayers = ~(GameLayers.Bones | GameLayers.Scenery),
        Ignored = [root.Transform],
        Filters = [new AimTargetFilterSignalProcessor(), new LineOfSight { Viewer = root.Transform, Blocking = GameLayers.Placement }],
    });
}
