namespace Kestrow;

using Tarnwick.Engine.Rendering;

/// <summary>The templates that the kit makes its scene-wide objects from.</summary>
public sealed class ResourcesSettings : Asset
{
    public GroundDetection DefaultGroundDetection { get; init; } = null!;

    public PlayerController PlayerControllerPrefab => field ??= Template.Build(BuildPlayer);

    public PlayerController PlayerControllerPrefab_ForMobile => field ??= Template.Build(BuildMobilePlayer);

    public Camera KitMainCamera => field ??= Template.Build(BuildCamera);

    // Every car loads these settings, but only the kit's own scenes should pay for its player.
    internal Func<PlayerController> BuildPlayer { private get; init; } = null!;

    internal Func<PlayerController> BuildMobilePlayer { private get; init; } = null!;

    internal Func<Camera> BuildCamera { private get; init; } = null!;
}
