namespace Tarnwick.Engine.Physics;

/// <summary>How far a joint lets its body move along, or turn about, one axis.</summary>
public enum AxisFreedom
{
    Locked = 0,
    Limited = 1,
    Free = 2,
}
