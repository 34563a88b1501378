/*
 * Exposes an authored magnitude together with its force kind, read-only through the properties.
 */
using Tarnwick.Engine.Physics;

/// <summary>An authored push.</summary>
public sealed class ForceParameters : Asset
{
    [Authored] internal float _force;
    [Authored] internal ForceKind _forceMode;

    public float Force => _force;

    public ForceKind ForceMode => _forceMode;
}
