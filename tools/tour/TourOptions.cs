namespace Tarnwick.Tour;

using Tarnwick.Desktop;

/// <summary>What the command line asked for.</summary>
internal sealed record TourOptions(string Folder, WindowSize Size, int? Quality, bool DrawsEveryFrame);
