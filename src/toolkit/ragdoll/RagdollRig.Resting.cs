namespace Tarnwick.Toolkit.Ragdolls;

// Brings a body that lies to a full stop.
public sealed partial class RagdollRig
{
    private const float RestSeconds = 0.5f;
    private const float RestDistance = 0.025f;
    private const float SettingSeconds = 1.5f;
    private const float LooseningSpeed = 0.8f;
    private const float LooseSpinDamping = 1.2f;
    private const float SetSpinDamping = 10f;
    private const float AirDamping = 0.03f;

    /// <summary>The springs of a lifeless body have no friction, and would wave its arms for a long time.</summary>
    private const float LifelessDamping = 6f;

    /// <summary>The limbs of a body at rest may tremble as they like, but its hips must be slower than one step of falling.</summary>
    private const float LimbTolerance = 30f;

    private const float AnchorTolerance = 2.5f;

    private float _lyingFor;
    private float _watchedFor;

    /// <summary>Rises from 0 to 1 while the body lies.</summary>
    private float Setting => Maths.Clamp01(_lyingFor * _lyingFor / (SettingSeconds * SettingSeconds));

    private void LetRest(float step)
    {
        if (Anchor.Body.IsSleeping)
            return;

        _lyingFor = Anchor.Body.Velocity.Length() > LooseningSpeed * Pace ? 0f : _lyingFor + step;
        DampBones(Setting);
        SleepIfGoingNowhere(step);
    }

    private void DampBones(float setting)
    {
        float setDamping = IsLifeless ? LifelessDamping / Pace : AirDamping;
        foreach (RagdollBone bone in Bones)
        {
            float share = bone.IsSevered ? 0f : setting;
            bone.Body.AngularDamping = Maths.Lerp(LooseSpinDamping, SetSpinDamping, share);
            bone.Body.LinearDamping = Maths.Lerp(AirDamping, setDamping, share);
        }
    }

    /// <summary>A limb pinned under a heavy trunk can tremble for ever, which alone would keep the body, or a whole heap, awake.</summary>
    private void SleepIfGoingNowhere(float step)
    {
        _watchedFor += step;
        if (_watchedFor < RestSeconds)
            return;

        _watchedFor = 0f;
        bool isAtRest = true;
        foreach (RagdollBone bone in Bones)
        {
            isAtRest &= bone.IsSevered || Vector3.Distance(bone.Body.Position, bone.WatchedPosition) < RestDistance * _scale;
            bone.WatchedPosition = bone.Body.Position;
        }

        foreach (RagdollBone bone in Bones)
        {
            bool isGoingNowhere = isAtRest && !bone.IsSevered;
            bone.Body.SleepTolerance = !isGoingNowhere ? 1f : bone == Anchor ? AnchorTolerance : LimbTolerance;
            if (isGoingNowhere)
                bone.Body.Sleep();
        }
    }
}
