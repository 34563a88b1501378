namespace Tarnwick.Data.Demos.Tanks;

using Tarnwick.Data.Locations;
using Tarnwick.Engine.UI;

/// <summary>A mission, as its briefing and its battle both know it.</summary>
/// <param name="MakePlaces">The first is the player's.</param>
/// <param name="Script">Adds the tanks and the events.</param>
internal sealed record MissionBrief(
    string Scene, string Title, Sprite Icon, string Summary, string Orders, Scenery Field,
    Func<Place[]> MakePlaces, Action<Mission, Place[]> Script)
{
    public Place[] Places => field ??= MakePlaces();

    public bool IsAtNight { get; init; }
}

/// <summary>Where a tank starts, and which tanks may stand there. The first is the usual one, and null leaves the place empty.</summary>
internal sealed record Place(string Name, Vector2 Spot, float Heading, params SceneObject?[] Tanks)
{
    public bool IsHostile { get; init; }

    public Pose Pose => new(new Vector3(Spot.X, 0.05f, Spot.Y), Quaternion.FromAngles(0f, Heading, 0f));
}
