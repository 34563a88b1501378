/// <summary>A <see cref="RangedWeapon"/> with a long barrel.</summary>
public sealed class Rifle : RangedWeapon;
