/*
 * Supplies the climbing pitch, capped at 90: a setting of 120 gives 90, while 45 stays 45.
 */
using Tarnwick.Toolkit.Graphs;

/// <summary>Climbs towards the target.</summary>
public sealed class JavelinProjectileReachHeight : JavelinProjectileHoldPitch
{
    internal Variable<float> _pitchAngle = new();

    protected override float Pitch => MathF.Min(90f, _pitchAngle.Value);
}
