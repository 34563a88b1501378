/// <summary>How hard and from where a blow must come to throw a rider. Speeds are in metres a second, angles in degrees.</summary>
public sealed class BikeCharacterKnockOutConfig
{
    /// <summary>For a blow to the vehicle.</summary>
    public float ImpulseThreshold;

    /// <summary>Blows nearer than this to the vehicle's up are landings.</summary>
    public float ImpulseAngleThreshold;

    /// <summary>For a blow to the rider.</summary>
    public float CharacterImpulseThreshold;

    public float CharacterHeadAngleThreshold;
}
