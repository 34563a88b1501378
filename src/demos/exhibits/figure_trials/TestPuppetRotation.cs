/*
 * Enabling fades in the agony animation and takes the puppet's pin weight to zero with its muscles
 * at full weight. Each physics step then turns _rb about its own right axis, with a torque that
 * changes sign by the timer.
 */
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Puppets;

/// <summary>Drops a puppet and has it writhe, rocking it one way and then the other.</summary>
public sealed class TestPuppetRotation : Component
{
    private const int AgonyLayer = 3;
    private const float Fade = 0.25f;

    [Authored] internal Body _rb = null!;
    [Authored] internal Puppet _puppet = null!;
    [Authored] internal RigAnimator _animator = null!;
    [Authored] internal float switchDirectionTime = 4f;
    [Authored] internal float _force = 10000f;

    private float _rockedFor;

    protected override void WhenEnabled()
    {
        _animator.FadeTo("Agony", Fade, AgonyLayer);
        _puppet.Balance?.CanGetUp = false;
        (_puppet.PinWeight, _puppet.MuscleWeight) = (0f, 1f);
    }

    protected override void EachPhysicsStep()
    {
        // Wraps at two switch times: with 4, seconds 0 to 4 push one way and 4 to 8 the other.
        _rockedFor = Maths.Repeat(_rockedFor + Clock.DeltaTime, 2f * switchDirectionTime);
        _rb.AddLocalTorque(Vector3.Right * (_rockedFor < switchDirectionTime ? _force : -_force), ForceKind.Acceleration);
    }
}
