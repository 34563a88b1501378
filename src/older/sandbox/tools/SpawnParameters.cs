/// <summary>Whether a new character looks for someone to fight.</summary>
public enum SpawnBehaviour { Calm, Angry }

/// <summary>The side that a new character is on.</summary>
public enum SpawnTeam { None, Red, Blue }

/// <summary>The player's choices for the characters that the older spawner makes next.</summary>
public sealed class SpawnParameters
{
    /// <summary>Shown and switched by the panels. Nothing that spawns reads it.</summary>
    public bool FrendlyFire;
    public bool CanSeePlayer;
    public SpawnBehaviour SpawnBehaviour;

    /// <summary>Raised by every write, also of the same team.</summary>
    public event Action? SpawnTeamChanged;

    [field: Authored]
    public SpawnTeam SpawnTeam
    {
        get;
        set
        {
            field = value;
            SpawnTeamChanged?.Invoke();
        }
    }

    public CharacterParameters ToCharacterParameters()
    {
        var parameters = new CharacterParameters([], [], [], Calm: SpawnBehaviour == SpawnBehaviour.Calm);
        (CanSeePlayer ? parameters.AllowedDetectTags : parameters.ExceptedTags).Add(TargetTag.Player);
        if (SpawnTeam == SpawnTeam.None)
            return parameters;

        (TargetTag own, TargetTag foes) =
            SpawnTeam == SpawnTeam.Red ? (TargetTag.RedTeam, TargetTag.BlueTeam) : (TargetTag.BlueTeam, TargetTag.RedTeam);
        parameters.AllowedDetectTags.Add(foes);
        parameters.ExceptedTags.Add(own);
        parameters.TargetTags.Add(own);
        return parameters;
    }
}
