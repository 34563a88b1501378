namespace Tarnwick.Scenarios.Reliability;

/// <summary>A scene, and the way to it.</summary>
/// <param name="Signs">What to click from the main menu on, of which some may not come up. None where no menu leads.</param>
internal sealed record Place(string Name, Func<bool> IsHere, string[]? Signs);
