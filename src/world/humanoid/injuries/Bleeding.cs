namespace Core.Systems.InteractableSystem;

using CodeBase.Gameplay.Entities.Beings;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Ragdolls;

/// <summary>What the loss of a limb does to a person or a creature.</summary>
internal static class Bleeding
{
    private const float TearVolume = 2f;
    private const float ShockSeconds = 0.5f;
    private const float WeakeningSeconds = 12f;
    private const float InjuredFadeSeconds = 2f;

    /// <summary>Plays the burst and the sound at the cut, and leaves a copy of the drips on either side of it.</summary>
    public static void At(RagdollBone cut, Transform body, ParticleEmitter burst, SoundSource tear, ParticleEmitter drips)
    {
        Vector3 stump = cut.Source.Position;
        Vector3 outwards = stump - cut.Parent!.Body.WorldCenterOfMass;
        burst.Transform.SetPose(stump, Quaternion.Looking(outwards));
        burst.Play();
        tear.Pitch = Chance.Range(0.9f, 1.1f);
        tear.PlayOnce(tear.Clip, TearVolume);

        drips.Instantiate(stump, Quaternion.Looking(-outwards), cut.Dummy).Play();
        ParticleEmitter wound = drips.Instantiate(stump, Quaternion.Looking(Vector3.Up + outwards.Normalized), body);
        wound.SceneObject.Add(new DynamicBloodDrops { Target = cut.Source });
        wound.Play();
    }

    /// <summary>The being stands a moment longer, then weakens until it dies.</summary>
    public static IEnumerator<Wait> Out(Being being, Action die)
    {
        yield return Wait.Seconds(ShockSeconds);
        being.RagdollAnimator.FadeMuscles(0f, WeakeningSeconds);
        being.AnimationPlayer.FadeTo("InjuredTest", InjuredFadeSeconds);
        yield return Wait.Seconds(WeakeningSeconds);
        die();
    }
}
