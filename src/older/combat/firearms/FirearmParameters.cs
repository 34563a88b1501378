using Tarnwick.Toolkit.Posing;

public enum ShotingType { Single, Burst, Auto }

/// <summary>The rate, range and sights of a gun whose holder pulls the trigger for each shot.</summary>
public sealed class FirearmParameters
{
    /// <summary>Shots a minute.</summary>
    public float Firerate { get; set; }

    public float ShotDistance { get; set; }

    /// <summary>Points to sight along; the first is used.</summary>
    public Transform[] Scopes { get; set; } = [];

    /// <summary>How a character holds the gun.</summary>
    public GunPose AnimData { get; set; } = new();

    public RecoilProfile? RecoilData { get; set; }

    public ShotingType ShotingType { get; set; }
}
