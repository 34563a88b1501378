/*
 * Holds the three presets that Humanoid.SetSize applies. Each names only what differs from the
 * property defaults, which are the normal size, so changing a default also changes the presets
 * that do not set it. Scale, GrabbedObjectScale, SensorScale, HealthPercent and StrikeScale serve
 * as ratios between two sizes and must not be zero; masses, speeds and forces are written as they
 * stand.
 */
namespace Core.Systems.InteractableSystem;

/// <summary>
/// None is the enum's default value, and GetSizeDescription throws for it.
/// </summary>
public enum HumanoidSize { None, Gnome, Normal, Giant }

/// <summary>Everything about a person that depends on how big they are. The defaults are those of the normal size.</summary>
[Shared]
public sealed record HumanoidSizeDescription(HumanoidSize Size)
{
    public static HumanoidSizeDescription Normal { get; } = new(HumanoidSize.Normal);

    /// <summary>
    /// Sensors, health and held things are not set here, so a gnome keeps those of the normal size.
    /// </summary>
    public static HumanoidSizeDescription Gnome { get; } = new(HumanoidSize.Gnome)
    {
        Scale = 0.5f,
        AnimatorSpeed = 1.5f,
        RigidbodyMass = 12f,
        RagdollMass = 40f,
        RotateSpeed = 22.5f,
        JumpUpForce = 70f,
        StrikeScale = 0.7f,
        MouthAudioSourcePitchScale = 1.5f,
    };

    public static HumanoidSizeDescription Giant { get; } = new(HumanoidSize.Giant)
    {
        Scale = 4f,
        GrabbedObjectScale = 4f,
        SensorScale = 4f,
        HealthPercent = 20f,
        AnimatorSpeed = 0.5f,
        RigidbodyMass = 120f,
        RagdollMass = 400f,
        RotateSpeed = 9f,
        JumpUpForce = 1000f,
        ImpactToFall = 16f,
        RelaxAfterFallByTime = 7.5f,
        FlyingRotateLerp = 4.5f,
        FlyingMoveSpeed = 160f,
        FlyingRotateSpeed = 12.5f,
        StrikeScale = 8f,
        InteractableTriggerTouchGroundIsEnabled = true,
        MouthAudioSourcePitchScale = 0.8f,
    };

    public float Scale { get; init; } = 1f;

    public float GrabbedObjectScale { get; init; } = 1f;

    public float SensorScale { get; init; } = 1f;

    /// <summary>A factor on the health, despite its name.</summary>
    public float HealthPercent { get; init; } = 1f;

    public float AnimatorSpeed { get; init; } = 1f;

    public float RigidbodyMass { get; init; } = 15f;

    public float RagdollMass { get; init; } = 50f;

    public float RotateSpeed { get; init; } = 15f;

    public float JumpUpForce { get; init; } = 100f;

    /// <summary>
    /// No preset sets this, so it is 0 at each size.
    /// </summary>
    public float JumpForwardForce { get; init; }

    public float ImpactToFall { get; init; } = 2f;

    public float RelaxAfterFallByTime { get; init; } = 1.5f;

    public float FlyingRotateLerp { get; init; } = 5f;

    public float FlyingMoveSpeed { get; init; } = 80f;

    public float FlyingRotateSpeed { get; init; } = 25f;

    public float StrikeScale { get; init; } = 1f;

    /// <summary>Brings the interaction trigger down to where smaller people can reach it.</summary>
    public bool InteractableTriggerTouchGroundIsEnabled { get; init; }

    /// <summary>
    /// Multiplies the first recorded pitch: 1 becomes 1.5 for a gnome and 0.8 for a giant.
    /// </summary>
    public float MouthAudioSourcePitchScale { get; init; } = 1f;
}
