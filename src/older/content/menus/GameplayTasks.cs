namespace Tarnwick.Data.Older;

using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The goals that the older game counts, in the order of their list. Their progress is stored under their names.</summary>
internal static class GameplayTasks
{
    private static readonly (TaskID Task, string Name, int Goal, Sprite Icon, string Description)[] All =
    [
        (TaskID.SomehowEmpty, "Somehow empty", 1, Icons.Ramp, "Visit the Plane."),
        (TaskID.GoToWork, "Go to work", 1, Icons.Building, "Visit the Town."),
        (TaskID.WhySoBright, "Why so bright?", 1, Icons.Sun, "Visit the Airfield."),
        (TaskID.ItsTimeToPlay, "It's time to play", 10, Icons.Gamepad, "Start ten missions. Second tries count."),
        (TaskID.EverestConqueror, "Head for heights", 1, Icons.Mountain, "Take on the last of the obstacle courses."),
        (TaskID.DemolitonBegin, "Trouble maker", 1, Icons.Fist, "Step into the ring in Last one standing."),
        (TaskID.Sokoban, "Warehouse keeper", 25, Icons.Crate, "Spawn 25 crates."),
        (TaskID.ZombieInvasion, "Zombie invasion", 20, Icons.Skull, "Spawn 20 zombies."),
        (TaskID.DriverLicense, "Driving licence", 5, Icons.Steering, "Get behind the wheel five times."),
        (TaskID.AttentionPolice, "Attention, police!", 3, Icons.Siren, "Switch a police car's siren on three times."),
        (TaskID.CrashTester, "Crash tester", 5, Icons.Explosion, "Wreck five cars or bikes."),
        (TaskID.Acrophobia, "Acrophobia", 1, Icons.Helicopter, "Fly higher than a hundred metres."),
        (TaskID.FestiveMood, "Festive mood", 15, Icons.Balloon, "Tie on 15 balloons."),
        (TaskID.Sapper, "Sapper", 5, Icons.Bomb, "Set off five mines."),
        (TaskID.Cleanliness, "Spring cleaning", 3, Icons.Broom, "Clear a location three times."),
        (TaskID.IRememberEverything, "Home again", 10, Icons.Home, "Come to the main menu ten times."),
        (TaskID.TarnwickEnjoyer, "Tarnwick enjoyer", 30, Icons.Clock, "Spend thirty minutes in the sandboxes."),
    ];

    public static void Register()
    {
        foreach ((int place, (TaskID task, string name, int goal, Sprite icon, string description)) in All.Index())
        {
            Assets.ByPath.Register($"StaticData/GameplayTasks/{place:00}", () => new GameplayTask
            {
                ID = $"Task{task}",
                TaskID = task,
                TaskName = name,
                TaskDescription = description,
                TaskImage = icon,
                MaxValue = goal,
            });
        }
    }

    /// <summary>Has the scene that is being built count towards a task.</summary>
    public static void CountEntrance(TaskID task) =>
        new SceneObject($"{task} counter").Add(new LocationEntranceTaskCounter { _gameplayTask = task });
}
