using Tarnwick.Engine.Physics;

/// <summary>Takes a body out of the simulation while something else carries it.</summary>
internal static class HeldBodies
{
    public static void SetHeld(this Body body, bool isHeld)
    {
        body.IsKinematic = isHeld;
        body.DetectsCollisions = !isHeld;
        body.Interpolates = !isHeld;
    }
}
