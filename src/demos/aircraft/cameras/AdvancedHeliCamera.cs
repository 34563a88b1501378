namespace HelicopterPhysics.Cameras;

/// <summary>Rises and sinks with the helicopter, but otherwise keeps its place until the helicopter is too near or too far.</summary>
public sealed class AdvancedHeliCamera : BaseHeliCamera
{
    public float Height = 2f;
    public float MinDistance = 4f;
    public float MaxDistance = 8f;

    /// <summary>The share of the excess that is made up in a second.</summary>
    public float CatchUpModifier = 5f;

    public override void HandleCamera()
    {
        Vector3 away = (Transform.Position - Rb.Position).Horizontal;
        float distance = away.Length();
        float kept = Maths.Lerp(distance, Maths.Clamp(distance, MinDistance, MaxDistance), CatchUpModifier * Clock.Step);
        TargetPos = Rb.Position + (away.HasDirection ? away.Normalized : Vector3.Back) * kept + Vector3.Up * Height;
        WatchFrom(TargetPos);
    }
}
