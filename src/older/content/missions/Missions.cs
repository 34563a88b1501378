/*
 * Puts the missions into four series and registers them with their windows and trophies. Register
 * names the series, and Series makes one trophy and one reward for each, then registers its
 * missions in the order given. That order matters, as it numbers the scenes and decides which
 * mission carries the reward.
 */
namespace Tarnwick.Data.Older;

using Game.Older;
using Tarnwick.Data.Modelling;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The series of missions, each in the order in which it is played.</summary>
internal static class Missions
{
    public static void Register()
    {
        MissionWindows.Register();
        Series("course", MissionCategory.Locomotion, "Runner's cup", Palette.Teal,
            Courses.IslandHopping, Courses.HammerTime, Courses.SpinCycle);
        Series("weapons", MissionCategory.Guns, "Fighter's cup", Palette.Red, Fights.Range, Fights.DucksInARow, Fights.LastOneStanding);
        Series("driving", MissionCategory.Vehicles, "Driver's cup", Palette.Orange, Journeys.TheLeap);
        Series("flying", MissionCategory.Aircrafts, "Pilot's cup", Palette.Blue, Journeys.Rooftop);
    }

    /// <summary>
    /// Needs at least one mission, since the last is read for the reward's condition and an empty
    /// list would throw. IDs come from the category, so two series in one category would clash.
    /// </summary>
    private static void Series(string name, MissionCategory category, string trophy, Color ribbon, params Mission[] missions)
    {
        var cup = new ResourceEntity
        {
            ID = $"Trophy{category}",
            ResourceName = trophy,
            UIIcon = OlderCatalogue.Picture(
                $"Trophy{category}", new Portrait { Subject = () => Cup(ribbon).AddTo(new SceneObject(trophy)).SceneObject }),
        };
        var reward = new Reward { ID = (int)category, ResourceEntity = cup, Condition = $"Win {missions[^1].Name}." };
        Assets.ByPath.Register($"StaticData/Rewards/{name}", () => reward);

        // Scenes are numbered from 1, as in older-course-1 to older-course-3, and only the last
        // mission gets the reward.
        foreach ((int place, Mission mission) in missions.Index())
            mission.Register($"older-{name}-{place + 1}", category, mission == missions[^1] ? reward : null);
    }

    /// <summary>
    /// The lathe profile lists radius and height: it starts at 0.12, on top of the base, climbs to
    /// the rim at 0.64 and returns to the middle at 0.45, which hollows out the bowl.
    /// </summary>
    private static Shape Cup(Color ribbon) =>
        (Lathe([(0, 0.12f), (0.14f, 0.12f), (0.04f, 0.19f), (0.04f, 0.3f), (0.17f, 0.4f), (0.22f, 0.64f), (0.19f, 0.64f), (0, 0.45f)], 24)
         + Torus(0.1f, 0.02f).AlongZ().At(0.24f, 0.5f, 0).MirrorX()).Gloss(Palette.Yellow)
        + Box(0.36f, 0.12f, 0.36f).Grounded().Gloss(ribbon) + Torus(0.05f, 0.02f).At(0, 0.25f, 0).Gloss(ribbon);
}
