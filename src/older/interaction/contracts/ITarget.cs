/// <summary>The kinds and teams by which collectors choose their targets.</summary>
public enum TargetTag { Character, Vehicle, Player, RedTeam, BlueTeam }

/// <summary>A capability that others can detect, chase and aim at.</summary>
public interface ITarget
{
    Transform TargetAimRoot { get; }

    Transform TargetRoot { get; }

    bool Detectable { get; set; }

    List<TargetTag> TargetTags { get; set; }
}
