namespace Tarnwick.Engine.Physics;

using System.Runtime.CompilerServices;

/// <summary>What one step found between two colliders, as the second of them sees it.</summary>
internal struct Manifold
{
    public const int Capacity = 4;

    public Vector3 RelativeVelocity;
    public Vector3 Impulse;
    public int Count;
    public Spots Points;

    /// <summary>Keeps the points that pushed hardest, strongest first.</summary>
    public void Add(in Spot spot)
    {
        Impulse += spot.Normal * spot.Impulse;
        int place = Count;
        for (; place > 0 && Points[place - 1].Impulse < spot.Impulse; place--)
        {
            if (place < Capacity)
                Points[place] = Points[place - 1];
        }

        if (place < Capacity)
            Points[place] = spot;

        Count = Math.Min(Count + 1, Capacity);
    }

    public readonly record struct Spot(Vector3 Point, Vector3 Normal, float Impulse);

    [InlineArray(Capacity)]
    public struct Spots
    {
        private Spot _first;
    }
}
