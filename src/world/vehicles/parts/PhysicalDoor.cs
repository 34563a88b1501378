namespace Game.InteractiveSystem;

using Kestrow;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;

/// <summary>
/// A door or a lid on a joint. It opens and closes, bursts open when it is hit hard, and falls off when the joint breaks.
/// </summary>
public sealed class PhysicalDoor : DamageableObject, IInteractive<IInteractable>, IOpenable, IDetachable, IJointBreakListener
{
    private const float ClosedTolerance = 1f;
    private static readonly AxisDrive BurstDrive = new(Spring: 800f, Damper: 0f);

    [Authored] internal Transform? _doorRoot;
    [Authored] internal AxisJoint? _joint;

    /// <summary>The speed of a collision above which it bursts open.</summary>
    [Authored] internal float _breakForce = 100f;

    /// <summary>Turns about the joint's second axis in place of its first.</summary>
    [Authored] internal bool openUp;

    [Authored] internal SoundSource? _doorSource;
    [Authored] internal SoundClip? _openClip;
    [Authored] internal SoundClip? _closeClip;
    [Authored] internal SoundClip? _detachClip;
    [Authored] internal Vector2 _pitchRange = new(0.7f, 1.2f);
    [Authored] internal SceneObject[] _activateAfterBreak = [];
    [Authored] internal Vector3 _openAngles;
    [Authored] internal Vector3 _closeAngles;

    private Quaternion _localRotation;
    private Routine? _closing;

    public event Action<IDetachable, DetachType>? DetachSignal;

    public string Name => "Physical Door";

    /// <summary>None for the door of a vehicle that has no capability root.</summary>
    public IInteractable Interactable { get; private set; } = null!;

    public bool IsOpen { get; private set; }

    public bool IsClosing => _closing is { IsRunning: true };

    /// <summary>It is broken.</summary>
    public bool Blocked { get; private set; }

    public bool Detached { get; private set; }

    private Transform DoorRoot => _doorRoot ?? Transform;

    private AxisJoint? Joint => Detached ? null : _joint.IfAlive() ?? Get<AxisJoint>();

    private bool IsInClosedPose
    {
        get
        {
            Vector3 angles = DoorRoot.LocalAngles;
            var gap = new Vector3(
                Maths.DeltaAngle(angles.X, _closeAngles.X), Maths.DeltaAngle(angles.Y, _closeAngles.Y),
                    Maths.DeltaAngle(angles.Z, _closeAngles.Z));
            return gap.Length() < ClosedTolerance;
        }
    }

    public void Init(IInteractable initData) => (Interactable, _localRotation) = (initData, DoorRoot.LocalRotation);

    public void Open()
    {
        if (Joint is not { } joint)
            return;

        StopInteract();
        _doorSource.IfAlive()?.PlayOnce(_openClip);
        SwingOpen(joint);
        IsOpen = true;
    }

    public void Close()
    {
        if (IsClosing || Joint is not { } joint)
            return;

        joint.SetTargetRotationLocal(Quaternion.FromAngles(_closeAngles), _localRotation);
        _closing = StartRoutine(Latch(joint));
    }

    public void StopInteract() => _closing?.Stop();

    public void Dispose() => StopInteract();

    /// <summary>Does not take it off: only the breaking of its joint does.</summary>
    public void Detach(DetachType detachType) => StopInteract();

    public void ReduceAttach(int reduceValue, DetachType detachType)
    {
    }

    public void Break()
    {
        if (Joint is { } joint)
        {
            SwingOpen(joint);
            joint.SlerpDrive = BurstDrive;
        }

        Array.ForEach(_activateAfterBreak, revealed => revealed.SetActive(true));
        Blocked = true;
    }

    public override void DoDeath()
    {
        Break();
        Joint?.BreakForce = 0f;
        StopInteract();
    }

    public void WhenJointBroke(Joint joint)
    {
        StopInteract();
        Transform.SetParent(null);
        _doorSource.IfAlive()?.Pitch = Chance.Range(_pitchRange.X, _pitchRange.Y);
        _doorSource.IfAlive()?.PlayOnce(_detachClip);
        Blocked = Detached = true;
        DetachSignal?.Invoke(this, DetachType.Tear);
    }

    /// <summary>For making templates: takes the present pose as the open one.</summary>
    public void StoreOpenAngles() => _openAngles = DoorRoot.LocalAngles;

    public void StoreCloseAngles() => _closeAngles = DoorRoot.LocalAngles;

    /// <summary>For making templates: hangs the door on the vehicle's body, and finds its source named "Doors".</summary>
    public void AutoSetup()
    {
        _doorSource = Transform.Root.GetAllInChildren<SoundSource>().Find(source => source.SceneObject.Name == "Doors");
        Joint?.ConnectedBody = Transform.Root.Get<Body>();
    }

    protected override void WhenEnabled() => Init(Interactable);

    protected override void WhenContactBegins(Contact contact)
    {
        if (Blocked || contact.RelativeVelocity.Length() <= _breakForce)
            return;

        Open();
        Break();
    }

    private void SwingOpen(AxisJoint joint)
    {
        SetHinge(joint, AxisFreedom.Limited);
        joint.SetTargetRotationLocal(Quaternion.FromAngles(_openAngles), _localRotation);
    }

    private void SetHinge(AxisJoint joint, AxisFreedom freedom)
    {
        if (openUp)
            joint.TurnY = freedom;
        else
            joint.TurnX = freedom;
    }

    private IEnumerator<Wait> Latch(AxisJoint joint)
    {
        while (!IsInClosedPose)
            yield return Wait.EndOfFrame;

        SetHinge(joint, AxisFreedom.Locked);
        _doorSource.IfAlive()?.PlayOnce(_closeClip);
        IsOpen = false;
    }
}
