/*
 * Searches a sensor's detections in order for the first homing projectile, passing over objects
 * that are gone or not interactable.
 */
using System.Diagnostics.CodeAnalysis;
using Tarnwick.Toolkit.Sensors;

/// <summary>Looks for particular things among what a sensor detects.</summary>
public static class SensorUtility
{
    public static bool TryGetHomingProjectile(this Sensor sensor, [NotNullWhen(true)] out HomingProjectile? projectile)
    {
        // Null lets the loop start, and remains the result for an empty sensor.
        projectile = null;
        for (int i = 0; i < sensor.Detections.Count && projectile is null; i++)
            projectile =
                sensor.Detections[i].Object.IfAlive()?.Get<Game.InteractiveSystem.InteractableObject>()?.GetInteractive<HomingProjectile>();

        return projectile is not null;
    }
}
