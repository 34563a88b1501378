using Tarnwick.Engine.Physics;

/// <summary>How hard and from where a blow must come to throw a rider. Speeds are in metres a second, angles in degrees.</summary>
public sealed class BikeCharacterKnockOutConfig
{
    /// <summary>What changes the vehicle's speed by less than this is too light to throw anyone.</summary>
    private const float LeastJolt = 1f;

    /// <summary>For a blow to the vehicle.</summary>
    public float ImpulseThreshold;

    /// <summary>Blows nearer than this to the vehicle's up are landings.</summary>
    public float ImpulseAngleThreshold;

    /// <summary>For a blow to the rider.</summary>
    public float CharacterImpulseThreshold;

    public float CharacterHeadAngleThreshold;

    /// <summary>Whether a blow throws the rider off a bike that has this up axis.</summary>
    public bool Throws(Contact contact, Vector3 up)
    {
        if (contact.Impulse.Length() < LeastJolt * contact.OwnCollider.Body!.Mass)
            return false;

        float speed = contact.RelativeVelocity.Length();
        float angle = Maths.Angle(contact.Impulse, up);
        return contact.OwnCollider.SceneObject.Tag == Core.Systems.InteractableSystem.Bike.RiderTag
            ? angle > CharacterHeadAngleThreshold || speed > CharacterImpulseThreshold
            : angle > ImpulseAngleThreshold && speed > ImpulseThreshold;
    }
}
