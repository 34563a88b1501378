namespace Corvane;

/// <summary>Spins a propeller or a wheel.</summary>
public sealed class SpinTransform : Component
{
    public bool isActive = true;
    public float factor = 1f;

    /// <summary>Degrees a second about its own axes, at a factor of 1.</summary>
    public Vector3 angularSpeed;

    protected override void EachFrame()
    {
        if (isActive)
            Transform.Turn(angularSpeed * (factor * Clock.DeltaTime));
    }
}
