namespace Tarnwick.Engine.Physics;

/// <summary>How a vector handed to a body is understood. The numbers are stored in saved data.</summary>
public enum ForceKind
{
    /// <summary>Newtons, for the length of one step.</summary>
    Force = 0,

    /// <summary>Newton seconds, at once.</summary>
    Impulse = 1,

    /// <summary>Metres a second, at once, whatever the mass.</summary>
    VelocityChange = 2,

    /// <summary>Metres a second squared, for the length of one step, whatever the mass.</summary>
    Acceleration = 5,
}
