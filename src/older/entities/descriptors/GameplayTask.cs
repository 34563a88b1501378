using Game.Older;
using Tarnwick.Engine.UI;

/// <summary>How far a task has come. The numbers are stored.</summary>
public enum GameplayTaskState { InProgress, Completed, Rewarded }

/// <summary>A goal with a counter. It also holds the player's progress while the game runs.</summary>
public sealed class GameplayTask : Resource
{
    public TaskID TaskID { get; set; }

    public string TaskName { get; set; } = "";

    public string TaskDescription { get; set; } = "";

    public Sprite? TaskImage { get; set; }

    public GameplayTaskState GameplayTaskState { get; set; }

    public int CurrentValue { get; set; }

    public int MaxValue { get; set; }
}
