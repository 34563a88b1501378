namespace Core.Systems.InteractableSystem;

using Tarnwick.Engine.Physics;

/// <summary>
/// A poser for today's motorbike, on no template. Its template would name the bones and feet, and it moves them only when told to.
/// </summary>
public sealed class BikeCharacter : RiderPoser
{
    public Bike Bike { get; internal set; } = null!;
    public bool IsAnimating => false;

    protected override Body BikeBody => Bike._rigidbody;

    public void BonesUpdate()
    {
        ShiftBones();
        TurnBones();
    }
}
