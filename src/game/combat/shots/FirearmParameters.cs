public enum ShotingType { Single, Burst, Auto }

/// <summary>The rate, range and sights of a gun whose holder pulls the trigger for each shot.</summary>
public sealed class FirearmParameters
{
    /// <summary>Shots a minute.</summary>
    public float Firerate { get; set; }

    public float ShotDistance { get; set; }

    /// <summary>Points to sight along; the first is used.</summary>
    public Transform[] Scopes { get; set; } = [];

    public ShotingType ShotingType { get; set; }
}
