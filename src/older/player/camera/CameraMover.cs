/// <summary>Carries a camera rig to the point that it observes.</summary>
[RunOrder(AfterBodies)]
public sealed class CameraMover : CameraRigPart
{
    public bool smoothFollow;
    public float followSpeed = 10f;

    private Vector3 _smoothPosition;

    /// <summary>
    /// Smoothing starts from the rig's own place, not from the origin.
    /// </summary>
    protected override void WhenStarted() => _smoothPosition = Transform.Position;

    protected override void Step(float seconds)
    {
        if (!target.IsAlive())
            return;

        // A speed of 10 over 0.02 seconds covers a fifth of the way; without smoothing the weight
        // of 1 arrives at once.
        _smoothPosition = Maths.Lerp(_smoothPosition, target.Position, smoothFollow ? followSpeed * seconds : 1f);
        Transform.Position = _smoothPosition;
    }
}
