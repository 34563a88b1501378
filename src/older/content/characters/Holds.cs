namespace Tarnwick.Data.Older.Characters;

/// <summary>The ways in which a puppet character holds things, for the templates of what it holds.</summary>
public static class Holds
{
    public static GrabbableParameters Rifle => field ??= new() { OverrideAnimator = CharacterMotions.Rifle };

    public static GrabbableParameters Pistol => field ??= new() { OverrideAnimator = CharacterMotions.Pistol, OnlyRightHand = true };

    public static GrabbableParameters Melee => field ??= new() { OverrideAnimator = CharacterMotions.Melee, OnlyRightHand = true };
}
