/*
 * Fades a looping sound up and down with the turn rate of the GunLayingUnit on the same object.
 * The loop starts silent and keeps playing, so turning changes only its volume. Per-frame work
 * waits for Selected(true), and either destruction message stops the sound and removes the
 * component.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Audio;

/// <summary>The whine of the turret or gun beside it, while that turns.</summary>
public sealed class Sound_Control_Motor_Unit : Component
{
    private const float FadeRate = 0.8f;

    public float Max_Motor_Volume = 1f;

    private SoundSource? source;
    private GunLayingUnit? motor;
    private bool isSelected;

    public void Selected(bool isSelectedNow) => isSelected = isSelectedNow;

    public void MainBody_Destroyed_Linkage() => Turret_Destroyed_Linkage();

    public void Turret_Destroyed_Linkage()
    {
        source?.Stop();
        DestroyComponent();
    }

    protected override void WhenStarted()
    {
        motor = Get<GunLayingUnit>();
        if (motor is null)
        {
            Log.Warning("The reference script for the 'Motor Sound' cannot be found.");
            DestroyComponent();
            return;
        }

        source = Require<SoundSource>();
        (source.Loops, source.Volume) = (true, 0f);
        source.Play();
    }

    protected override void EachFrame()
    {
        if (!isSelected || motor is null)
            return;

        // The sign of the rate is dropped, so both directions sound alike: a rate of -0.5 with a
        // maximum of 1 aims for volume 0.5.
        float targetVolume = Max_Motor_Volume * Maths.Clamp01(MathF.Abs(motor.Turn_Rate));
        source!.Volume = Maths.MoveTowards(source.Volume, targetVolume, FadeRate * Clock.Step);
    }
}
