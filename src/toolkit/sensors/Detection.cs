namespace Tarnwick.Toolkit.Sensors;

/// <summary>An object that a sensor detects. Two detections of one object are equal, so one can be used as a key.</summary>
/// <param name="Object">May have been destroyed by the time it is reported lost.</param>
/// <param name="Bounds">Around the colliders that were detected, as of the last pulse.</param>
public readonly record struct Detection(SceneObject Object, Bounds Bounds)
{
    public bool Equals(Detection other) => ReferenceEquals(Object, other.Object);

    public override int GetHashCode() => Object?.GetHashCode() ?? 0;
}
