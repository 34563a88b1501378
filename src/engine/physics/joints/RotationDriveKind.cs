namespace Tarnwick.Engine.Physics;

/// <summary>Which drives turn a configurable joint towards its target rotation.</summary>
public enum RotationDriveKind
{
    /// <summary>One drive for the twist about X and another for the swing about Y and Z.</summary>
    PerAxis = 0,

    /// <summary>One drive that turns the shortest way.</summary>
    Slerp = 1,
}
