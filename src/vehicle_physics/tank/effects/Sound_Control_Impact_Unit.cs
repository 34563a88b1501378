namespace Pelloran.Ironrut;

using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;

/// <summary>The thud of the hull when it lands or hits a bump.</summary>
public sealed class Sound_Control_Impact_Unit : Component
{
    /// <summary>The least change of the hull's rise from one step to the next, in metres, that is heard.</summary>
    public float Min_Variation = 0.01f;

    public float Max_Variation = 0.05f;
    public float Min_Pitch = 0.5f;
    public float Max_Pitch = 1f;
    public float Min_Volume = 0.5f;
    public float Max_Volume = 1f;
    public float Interval = 0.1f;

    private SoundSource source = null!;
    private Body bodyRigidbody = null!;
    private float previousVelocity;
    private bool isPrepared = true;
    private bool isSelected;

    public void Selected(bool isSelectedNow) => isSelected = isSelectedNow;

    public void MainBody_Destroyed_Linkage() => DestroyComponent();

    protected override void WhenStarted() => (source, bodyRigidbody) = (Require<SoundSource>(), Require<Body>());

    protected override void EachPhysicsStep()
    {
        if (!isSelected)
            return;

        // Velocities are compared, not rises: slow motion changes the step, which must not sound like a bump.
        float variation = MathF.Abs(previousVelocity - bodyRigidbody.Velocity.Y) * Clock.DefaultStep;
        previousVelocity = bodyRigidbody.Velocity.Y;
        if (isPrepared && variation > Min_Variation)
            StartRoutine(Produce_Impact_Sound(variation / Max_Variation));
    }

    private IEnumerator<Wait> Produce_Impact_Sound(float rate)
    {
        isPrepared = false;
        (source.Pitch, source.Volume) = (Maths.Lerp(Min_Pitch, Max_Pitch, rate), Maths.Lerp(Min_Volume, Max_Volume, rate));
        source.PlayOnce(source.Clip);
        yield return Wait.Seconds(Interval);
        isPrepared = true;
    }
}
