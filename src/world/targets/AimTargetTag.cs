/// <summary>The kinds that an aim target belongs to.</summary>
[Flags]
public enum AimTargetTag
{
    /// <summary>
    /// Each named kind has a bit of its own, so kinds combine with |.
    /// </summary>
    None = 0,
    LivingBeing = 1 << 0,
    Vehicle = 1 << 1,
    Flying = 1 << 2,
    SecurityForce = 1 << 3,
    Offender = 1 << 4,
    Monster = 1 << 5,
    Suspect = 1 << 6,
    Civilian = 1 << 7,
    Aircraft = 1 << 8,
    Military = 1 << 9,
    Landcraft = 1 << 10,
    Prey = 1 << 11,
    Predator = 1 << 12,
    Hunter = 1 << 13,
    Prop = 1 << 14,
    RangeWeapon = 1 << 15,
    Turret = 1 << 16,
    ECBand = 1 << 17,
    WCBand = 1 << 18,
    ChickenBomb = 1 << 19,
    /// <summary>
    /// Sets all 32 bits, so a kind added later is included without a change here.
    /// </summary>
    All = -1,
}
