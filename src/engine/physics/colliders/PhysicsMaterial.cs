namespace Tarnwick.Engine.Physics;

/// <summary>How the values of two touching materials become one. Where they disagree, the rule listed later wins.</summary>
public enum MixRule
{
    Average,
    Minimum,
    Multiply,
    Maximum,
}

/// <summary>The grip and bounce of a surface, shared between colliders. A change applies to contacts made from then on.</summary>
public sealed class PhysicsMaterial : Asset
{
    internal static readonly PhysicsMaterial Default = new();

    public float Friction { get; set; } = 0.6f;

    /// <summary>The share of the closing speed that comes back, 0 to 1.</summary>
    public float Bounce { get; set; }

    public MixRule FrictionMix { get; set; }

    public MixRule BounceMix { get; set; }

    internal float FrictionWith(PhysicsMaterial other) => Mix(Friction, FrictionMix, other.Friction, other.FrictionMix);

    internal float BounceWith(PhysicsMaterial other) => Mix(Bounce, BounceMix, other.Bounce, other.BounceMix);

    private static float Mix(float a, MixRule ruleOfA, float b, MixRule ruleOfB) => (ruleOfA > ruleOfB ? ruleOfA : ruleOfB) switch
    {
        MixRule.Minimum => MathF.Min(a, b),
        MixRule.Multiply => a * b,
        MixRule.Maximum => MathF.Max(a, b),
        _ => (a + b) / 2f,
    };
}
