using Tarnwick.Engine.Physics;

/// <summary>The kind of a harm. Receivers may weigh damage by it.</summary>
public enum DamageType { Punch, Hit, Pierce, Cut, None, Explosion, Shot }

/// <summary>A side effect that a damage asks for.</summary>
public enum DamageConsequence { Bleeding, KnockOut }

/// <summary>One harm: how much, from whom, and where it landed.</summary>
public record struct Damage(
    float DamageCount,
    Transform? DamageSender,
    Collider? Collider,
    DamageType DamageType,
    DamageConsequence[]? DamageConsequences,
    Vector3 Position,
    Vector3 Normal)
{
    public Damage(float damageCount)
        : this(damageCount, DamageType.None, null)
    {
    }

    public Damage(float damageCount, DamageType damageType, DamageConsequence[]? damageConsequences)
        : this(damageCount, null, null, damageType, damageConsequences, Vector3.Zero, Vector3.Zero)
    {
    }

    public Damage(DamageParameters parameters)
        : this(parameters.DamageCount, parameters.DamageType, [.. parameters.DamageConsequences])
    {
    }

    /// <summary>The count in whole health points.</summary>
    public readonly int Points => ToPoints(DamageCount);

    /// <summary>Rounds towards zero. A count too large for an integer ends any health, and NaN does no harm.</summary>
    public static int ToPoints(float count) => int.CreateSaturating(count);
}
