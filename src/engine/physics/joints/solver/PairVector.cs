namespace Tarnwick.Engine.Physics;

using System.Runtime.CompilerServices;

/// <summary>The velocities of a joint's two bodies, or an impulse on each.</summary>
internal struct PairVector(SpatialVector own, SpatialVector connected)
{
    public SpatialVector Own = own;
    public SpatialVector Connected = connected;

    /// <summary>Half by half. A plain copy reads both at once, which stalls the processor if they have only just been written.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public readonly PairVector Copy() => new(Own, Connected);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public readonly float Dot(in PairVector other) => SpatialVector.Dot(Own, other.Own, Connected, other.Connected);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public void Add(in PairVector other, float factor)
    {
        Own = Own.Plus(other.Own, factor);
        Connected = Connected.Plus(other.Connected, factor);
    }
}
