namespace Tarnwick.Toolkit.Rails;

/// <summary>Pulls itself and its wagons forwards along the rails.</summary>
public sealed class Locomotive : RailVehicle
{
    private const float FullBraking = 6f;

    public float MaxSpeed { get; set; } = 12f;

    public float Acceleration { get; set; } = 2.5f;

    public bool EnginesOn { get; set; } = true;

    /// <summary>The share of its top speed that it makes for.</summary>
    public float Throttle { get; set; } = 1f;

    /// <summary>From 0 to 1. Any braking holds against the engines.</summary>
    public float Brake { get; set; }

    /// <summary>From front to back.</summary>
    public IEnumerable<Wagon> Wagons
    {
        get
        {
            for (Wagon? wagon = Follower; wagon is not null; wagon = wagon.Follower)
                yield return wagon;
        }
    }

    public void DecoupleFirstWagon() => Follower?.Disconnect();

    protected override float NextSpeed(float step)
    {
        if (Brake > 0f)
            return Maths.MoveTowards(Speed, 0f, Brake * FullBraking * step);

        return EnginesOn ? Maths.MoveTowards(Speed, MaxSpeed * Throttle, Acceleration * step) : base.NextSpeed(step);
    }
}
