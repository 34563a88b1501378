/*
 * Runs once a frame from EachFrame: MeetOtherHoles goes through what the sensor has found, Meet
 * draws the pair together, and Drain moves size from one to the other. Meet returns in the smaller
 * hole, so the larger does the work for both. Sizes are changed through Size, whose setter also
 * rescales the core and sensors and updates the dissolution timer.
 */
using Tarnwick.Toolkit.Sensors;

// Two holes draw together, and the larger drains the smaller. The larger one's settings govern both.
public sealed partial class BlackHole
{
    private const float TieBreak = 0.01f;

    [Authored] internal AreaSensor _otherHoleSensor = null!;
    [Authored] internal float _otherHolePullRadiusScale;
    [Authored] internal float _otherHoleGravityForceScale;
    [Authored] internal float _otherHolePullMinAcceleration;
    [Authored] internal float _otherHoleAbsorptionSizeRelativeRate;
    [Authored] internal float _otherHoleAbsorptionSizeMin;
    [Authored] internal float _otherHoleAbsorptionFullSizeThreshold;

    /// <summary>The distance between the centres within which draining goes on.</summary>
    [Authored] internal float _otherHoleAbsorptionAdditionalRadius;

    public float OtherHolePullRadius => _size * 2f * _otherHolePullRadiusScale;

    private void MeetOtherHoles()
    {
        for (int i = 0; i < _otherHoleSensor.Detections.Count; i++)
        {
            if (_otherHoleSensor.Detections[i].Object.IfAlive()?.Get<BlackHole>() is { } other && other != this)
                Meet(other);
        }
    }

    private void Meet(BlackHole other)
    {
        // Two holes of equal size would both pass the next test. Of two at 3, the first to run
        // becomes 3.01, and the other then returns as the smaller.
        if (Size == other.Size)
            Size += TieBreak;
        if (Size < other.Size)
            return;

        Vector3 offset = other.CenterPosition - CenterPosition;
        // Sizes 4 and 2 at distance 4 with a scale of 1 give 4 * 2 / 4 = 2. The distance counts as
        // at least 1, so that close centres do not send the pull towards infinity.
        float gravity = Size * _otherHoleGravityForceScale * other.Size / MathF.Max(offset.Length(), 1f);
        Vector3 change = offset.Normalized * (MathF.Max(_otherHolePullMinAcceleration, gravity) * Clock.DeltaTime);
        Velocity += change;
        other.Velocity -= change;
        if (offset.Length() <= _otherHoleAbsorptionAdditionalRadius)
            Drain(other);
    }

    private void Drain(BlackHole other)
    {
        // LeastSize is held back, so a drained hole never reaches zero size.
        float all = other.Size - LeastSize;
        float flow = Clock.DeltaTime * MathF.Max(_otherHoleAbsorptionSizeMin, _otherHoleAbsorptionSizeRelativeRate * other.Size);
        // Above the threshold the flow is limited by time; at or below it, the rest goes at once.
        float amount = other.Size <= _otherHoleAbsorptionFullSizeThreshold ? all : MathF.Min(flow, all);
        Size += amount;
        other.Size -= amount;
        if (other.Size <= _otherHoleAbsorptionFullSizeThreshold)
            other.SceneObject.Destroy();
    }
}
