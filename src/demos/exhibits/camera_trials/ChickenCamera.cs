/// <summary>Drifts after a target at an offset, looking at it.</summary>
public sealed class ChickenCamera : Component
{
    [Authored] internal Vector3 offset;
    [Authored] internal Transform target = null!;

    public float SmoothSpeed { get; set; } = 1f;

    protected override void EachFrame()
    {
        Transform.Position = Maths.Lerp(Transform.Position, target.Position + offset, SmoothSpeed * Clock.DeltaTime);
        Transform.LookAt(target.Position);
    }
}
