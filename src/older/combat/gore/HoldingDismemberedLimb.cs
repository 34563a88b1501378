/*
 * Joins both arms to a detached limb by physics joints. While enabled, each LimbHandlingData
 * relays its limb's DetachSignal as NeedHoldPoint, Hold passes the limb and the parameters for
 * each hand to the two arms, and the end of health makes both let go. An arm keeps one joint at a
 * time, so a later loss moves the grip to the newer limb.
 */
using Game.Character;
using Game.DamageSystem;
using Game.DismembermentSystem;
using Tarnwick.Engine.Physics;

/// <summary>Has a body clutch the limb that it lost last with both hands, until it dies.</summary>
public sealed class HoldingDismemberedLimb : CharacterSystem
{
    [Authored] internal HealthContainer _healthContainer = null!;
    [Authored] internal Arm _leftArm = null!;
    [Authored] internal Arm _rightArm = null!;
    [Authored] internal List<LimbHandlingData> _limbHandlingData = [];

    protected override void WhenEnabled()
    {
        _healthContainer.OnHealthEnded += LetGo;
        foreach (LimbHandlingData handling in _limbHandlingData)
        {
            handling.NeedHoldPoint += Hold;
            // Init must stay paired with Dispose on disabling, or one loss would ask for several
            // holds.
            handling.Init();
        }
    }

    protected override void WhenDisabled()
    {
        _healthContainer.OnHealthEnded -= LetGo;
        foreach (LimbHandlingData handling in _limbHandlingData)
        {
            handling.NeedHoldPoint -= Hold;
            handling.Dispose();
        }
    }

    private void Hold(LimbHandlingData handling)
    {
        // A limb can still come off after death, and a dead body must not take a new grip.
        if (_healthContainer.IsHealthEnded)
            return;

        _leftArm.Hold(handling.Limb, handling.HoldLeftHandParameters);
        _rightArm.Hold(handling.Limb, handling.HoldRightHandParameters);
    }

    private void LetGo(HealthContainer health, float amount)
    {
        _leftArm.LetGo();
        _rightArm.LetGo();
    }

    /// <summary>A limb that can hold another, by a joint.</summary>
    public sealed class Arm
    {
        private AxisJoint? _createdConnection;

        public OldLimb Limb { get; set; } = null!;

        public void Hold(OldLimb other, ConfigurableJointParameters parameters)
        {
            // An arm cannot hold itself: if the left arm is the lost limb, it keeps whatever it
            // held and only the right arm takes hold.
            if (other == Limb)
                return;

            LetGo();
            _createdConnection = Limb.PhysicalBone.SceneObject.Add(new AxisJoint { ConnectedBody = other.PhysicalBone });
            parameters.ApplyParametersToJoint(_createdConnection);
        }

        public void LetGo()
        {
            // The joint may have been destroyed elsewhere, so it is checked before removal; with
            // no joint this does nothing.
            _createdConnection.IfAlive()?.DestroyComponent();
            _createdConnection = null;
        }
    }

    /// <summary>A limb that may be lost, and how each hand then holds it.</summary>
    public sealed class LimbHandlingData : IDisposable
    {
        public event Action<LimbHandlingData>? NeedHoldPoint;

        public OldLimb Limb { get; set; } = null!;

        public ConfigurableJointParameters HoldLeftHandParameters { get; set; } = null!;

        public ConfigurableJointParameters HoldRightHandParameters { get; set; } = null!;

        public void Init() => Limb.DetachSignal += AskForHold;

        public void Dispose() => Limb.DetachSignal -= AskForHold;

        private void AskForHold(IDetachable limb, DetachType detachType) => NeedHoldPoint?.Invoke(this);
    }
}
