/// <summary>The series that a mission belongs to.</summary>
public enum MissionCategory { Locomotion, Guns, Vehicles, Aircrafts }

/// <summary>A location that is played to its end, for a reward.</summary>
public sealed class MissionLocationEntity : LocationEntity
{
    public bool Completed { get; set; }

    public MissionCategory MissionCategory { get; set; }

    public Reward? Reward { get; set; }

    public string MissionName => $"{MissionCategory}_{SceneName}";
}
