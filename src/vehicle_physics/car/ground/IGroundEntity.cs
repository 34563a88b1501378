namespace Kestrow;

/// <summary>Tells a wheel what the object under it is made of.</summary>
public abstract class IGroundEntity : Component
{
    public abstract GroundConfig GetGroundConfig(Vector3 position);
}
