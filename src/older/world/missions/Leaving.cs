using Tarnwick.Engine.Physics;

internal static class Leaving
{
    /// <summary>Tells whoever has gone from those who are still inside: somebody's limbs also leave a trigger when they get up.</summary>
    public static bool IsOutside(this Component zone, Collider other) =>
        !zone.Require<Collider>().Bounds.Contains(other.Bounds.Center);
}
