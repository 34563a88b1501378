namespace Tarnwick.Toolkit.Ragdolls;

using Tarnwick.Engine.Physics;

// Pushes. None of them but a knock-down changes the mode, and kinematic bones do not feel them.
public sealed partial class RagdollRig
{
    /// <summary>A blow that would send a hand off faster than this only tears at the joints, and looks no harder.</summary>
    private const float MaxStruckSpeed = 14f;

    private readonly List<LastingPush> _pushes = [];

    /// <summary>
    /// Pushes one bone. With a duration, an impulse or a velocity change is spread over that time, and a force or an acceleration
    /// lasts for it.
    /// </summary>
    public void Push(RagdollBone bone, Vector3 push, ForceKind kind = ForceKind.Impulse, float seconds = 0f)
    {
        bone.Jolt = 1f;
        _lyingFor = 0f;
        if (seconds <= Clock.DefaultStep)
        {
            bone.Body.AddForce(push, kind);
            return;
        }

        bool isInstant = kind is ForceKind.Impulse or ForceKind.VelocityChange;
        ForceKind perStep = kind is ForceKind.Impulse or ForceKind.Force ? ForceKind.Impulse : ForceKind.VelocityChange;
        _pushes.Add(new LastingPush(bone, isInstant ? push / seconds : push, perStep, seconds));
    }

    /// <summary>Gives each bone of the chain the whole push.</summary>
    public void Push(RagdollChain chain, Vector3 push, ForceKind kind = ForceKind.Impulse, float seconds = 0f)
    {
        foreach (RagdollBone bone in chain.Bones)
        {
            if (!bone.IsSevered)
                Push(bone, push, kind, seconds);
        }
    }

    /// <summary>Gives each attached bone the whole push.</summary>
    public void PushAll(Vector3 push, ForceKind kind = ForceKind.VelocityChange, float seconds = 0f)
    {
        foreach (RagdollChain chain in Chains)
            Push(chain, push, kind, seconds);
    }

    /// <summary>
    /// Fells the body with a blow of <paramref name="impulse"/> times <paramref name="power"/>. The bone that was struck takes it,
    /// and the body as a whole takes it again times <paramref name="bodyPush"/>. A severed bone is only pushed.
    /// </summary>
    public void KnockDown(Vector3 impulse, float power = 1f, float seconds = 0f, float bodyPush = 1f, Body? struck = null)
    {
        impulse *= power;
        RagdollBone? bone = struck?.Get<RagdollBone>();
        if (bone is not { IsSevered: true })
        {
            if (!IsDown)
                Fall();

            AutoGetUp.Reset();
            PushAll(impulse * (bodyPush / _totalMass), ForceKind.VelocityChange, seconds);
        }

        if (bone is not null)
            Push(bone, (impulse / bone.Body.Mass).ClampedTo(MaxStruckSpeed), ForceKind.VelocityChange, seconds);
    }

    public void SetVelocity(Vector3 velocity)
    {
        foreach (RagdollBone bone in Bones)
        {
            if (!bone.IsSevered)
                bone.Body.Velocity = velocity;
        }

        _lastVelocity = velocity;
    }

    /// <summary>Sets the body tumbling as one about its anchor, in radians a second, on top of the way its bones are travelling.</summary>
    public void SetSpin(Vector3 spin)
    {
        Vector3 pivot = Anchor.Body.WorldCenterOfMass;
        foreach (RagdollBone bone in Bones)
        {
            if (bone.IsSevered)
                continue;

            bone.Body.Velocity += Vector3.Cross(spin - bone.Body.AngularVelocity, bone.Body.WorldCenterOfMass - pivot);
            bone.Body.AngularVelocity = spin;
        }
    }

    private void ApplyLastingPushes(float step)
    {
        for (int i = _pushes.Count - 1; i >= 0; i--)
        {
            LastingPush push = _pushes[i];
            push.Bone.Body.AddForce(push.PerSecond * MathF.Min(step, push.SecondsLeft), push.Kind);
            if (push.SecondsLeft > step)
                _pushes[i] = push with { SecondsLeft = push.SecondsLeft - step };
            else
                _pushes.RemoveAt(i);
        }
    }

    private readonly record struct LastingPush(RagdollBone Bone, Vector3 PerSecond, ForceKind Kind, float SecondsLeft);
}
