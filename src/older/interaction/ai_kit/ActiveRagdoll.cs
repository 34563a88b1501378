namespace Game.AI.Physics;

using Tarnwick.Toolkit.Puppets;

/// <summary>Sets the strength of a puppet's muscles group by group, and lets the whole of it ebb when it is deactivated.</summary>
public sealed class ActiveRagdoll : Component
{
    private const float FadeStartStrength = 0.1f;

    [Authored] internal Puppet puppetLite = null!;

    /// <summary>The strength at which a recovery begins.</summary>
    [Authored] internal float _unpinWhenHit = 0.1f;
    [Authored] internal float _retriveUnpinTime = 2f;
    [Authored] internal float _decreasePinForceAfterDeactivatedTime = 1f;

    /// <summary>A muscle that is in several groups obeys the last.</summary>
    [Authored] internal List<MuscleGroup> muscleGroups = [];

    /// <summary>The seconds of recovery that are left.</summary>
    [Authored] internal float timer;

    private float _curentUnpin;
    private bool _deactivated;

    public void DeactivateRagdoll()
    {
        // A second fade would make the limp body twitch.
        if (_deactivated)
            return;

        _deactivated = true;
        StartRoutine(FadeOut());
    }

    protected override void WhenEnabled() => _curentUnpin = 1f;

    protected override void EachPhysicsStep()
    {
        if (_deactivated)
            return;

        foreach (MuscleGroup group in muscleGroups)
        {
            foreach (int id in group.MuscleIds)
            {
                Muscle muscle = puppetLite.Muscles[id];
                muscle.PinMultiplier = _curentUnpin * group.PinMultiplier;
                muscle.MuscleMultiplier = _curentUnpin * group.MuscleWeightMultiplier;
                muscle.DamperMultiplier = _curentUnpin * group.MuscleDumperMultiplier;
            }
        }

        timer = Maths.Clamp(timer - Clock.DeltaTime, 0f, _retriveUnpinTime);
        _curentUnpin = Maths.Lerp(1f, _unpinWhenHit, Maths.InverseLerp(0f, _retriveUnpinTime, timer));
    }

    private IEnumerator<Wait> FadeOut()
    {
        for (float left = _decreasePinForceAfterDeactivatedTime; left > 0f; left -= Clock.DeltaTime)
        {
            SetAllMuscles(FadeStartStrength * left / _decreasePinForceAfterDeactivatedTime);
            yield return Wait.NextFrame;
        }

        SetAllMuscles(0f);
    }

    private void SetAllMuscles(float strength)
    {
        foreach (Muscle muscle in puppetLite.Muscles)
            muscle.PinMultiplier = muscle.MuscleMultiplier = muscle.DamperMultiplier = strength;
    }
}
