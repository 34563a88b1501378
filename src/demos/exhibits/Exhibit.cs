namespace Tarnwick.Data.Demos.Exhibits;

/// <summary>One thing to see or to play in an <see cref="ExhibitHall"/>.</summary>
/// <param name="Shows">The classes at work in it.</param>
internal sealed record Exhibit(string Title, string About, Type[] Shows, Action<Stand> Build);
