namespace Tarnwick.Engine.Physics;

/// <summary>The settings of the simulation as a whole: gravity, sleep, and what meets what.</summary>
public static class PhysicsWorld
{
    public const float DefaultSleepSpeed = 0.06f;

    private static readonly Vector3 EarthGravity = new(0f, -9.81f, 0f);

    static PhysicsWorld()
    {
        Runtime.OnReset(() =>
        {
            Gravity = EarthGravity;
            SleepSpeed = DefaultSleepSpeed;
        });
    }

    /// <summary>Every layer but those that hide from rays.</summary>
    public static LayerMask DefaultMask => LayerMask.All.Without(Layers.NoRay, Layers.Intangible);

    public static Vector3 Gravity
    {
        get;
        set
        {
            if (!value.AllFinite)
            {
                Log.Error("[Physics] Refused a gravity that is not finite.");
                return;
            }

            field = value;
            Simulation.WakeAll();
        }
    } = EarthGravity;

    /// <summary>A body that stays slower than this, and hardly turns, falls asleep. Loading a scene restores the default.</summary>
    public static float SleepSpeed
    {
        get;
        set
        {
            if (field == value)
                return;

            field = value;
            Simulation.ForEachBody(static body => body.ApplySleepLimits());
        }
    } = DefaultSleepSpeed;

    public static void SetLayersMeet(int a, int b, bool meet) => PairRules.SetLayersMeet(a, b, meet);

    /// <summary>Lets two colliders pass through each other, until that is taken back or one of them is destroyed.</summary>
    public static void IgnorePair(Collider a, Collider b, bool ignore = true) => PairRules.Ignore(a, b, ignore);

    /// <summary>Lets two bodies pass through each other. Each call has to be taken back by one of its own.</summary>
    public static void IgnorePair(Body a, Body b, bool ignore = true) => PairRules.Ignore(a, b, ignore);

    public static bool IsPairIgnored(Collider a, Collider b) => PairRules.IsIgnored(a, b);
}
