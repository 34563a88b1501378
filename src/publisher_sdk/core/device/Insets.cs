namespace OstrelSDK.Module.Core;

/// <summary>The pixels along each edge of the screen that are not the game's to use.</summary>
public readonly record struct Insets(int Top, int Right, int Bottom, int Left)
{
    public static Insets Zero => default;

    public override string ToString() => $"Top: {Top}, Right: {Right}, Bottom: {Bottom}, Left: {Left}";
}
