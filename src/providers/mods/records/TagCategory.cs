namespace Tarnwick.Providers.Mods;

/// <summary>A group of the tags that a game's mods may carry. A hidden one is not offered as a filter.</summary>
public sealed record TagCategory(string Name, IReadOnlyList<string> Tags, bool IsHidden = false);
