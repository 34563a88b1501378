using CodeBase.Gameplay.Sandbox;
using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>Catches the body that the camera looks at, carries it at that distance, turns it, and freezes it in place.</summary>
public sealed class MoveTool : SandboxTool
{
    private const float FastestSpin = 1000f;

    private static readonly Vector3 OutOfSight = new(0f, 1000f, 0f);

    /// <summary>Marks the held body's centre of mass.</summary>
    [Authored] internal Transform _pivot = null!;

    /// <summary>Marks the aim while nothing is held.</summary>
    [Authored] internal Transform _movePoint = null!;
    [Authored] internal Material _highligthMaterial = null!;
    [Authored] internal Material _holdMaterial = null!;
    [Authored] internal Material _freezeMaterial = null!;
    [Authored] internal LayerMask _layerMask;
    [Authored] internal float _raycastDistance;

    /// <summary>Metres a second, for each metre that the body is away from where it belongs.</summary>
    [Authored] internal float moveSpeed = 20f;

    /// <summary>Degrees a frame, at full input.</summary>
    [Authored] internal float rotateSpeed = 5f;

    private readonly EntityMark _caughtMark = new();
    private readonly EntityMark _heldMark = new();
    private Vector3 _desiredVelocity;
    private Vector3 _turnInput;
    private bool _hasCatch;
    private float _catchDistance;
    private Quaternion _targetRotation;

    /// <summary>Raised with true when another entity is aimed at, with false when none is any more.</summary>
    public event Action<bool>? HasObjectToCatchStateChanged;

    /// <summary>Raised with whether the caught entity is frozen.</summary>
    public event Action<bool>? ObjectToFreezeStateChanged;

    public InteractableObject? LastCatchedInteractive { get => field.IfAlive(); private set; }

    public InteractableObject? HoldingInteractableObject => _heldMark.Entity;

    public Body? HoldingObject => HandleOf(HoldingInteractableObject);

    public override void Activate()
    {
        ShowMarker(isHolding: false);
        base.Activate();
    }

    public override void Deactivate()
    {
        Drop();
        _movePoint.SceneObject.SetActive(false);
        base.Deactivate();
    }

    /// <summary>False when nothing is aimed at.</summary>
    public bool Hold()
    {
        if (LastCatchedInteractive is not { } entity || HandleOf(entity) is not { } body)
        {
            ShowMarker(isHolding: false);
            return false;
        }

        if (entity.GetInteractive<RagdollCharacterController>() is { } character)
        {
            character.LoseBalanceImmediatly(false);
            character.ChangeCanStandUp(false);
        }

        Unfreeze();
        (_catchDistance, _targetRotation) = (Vector3.Distance(ViewRay.Current.Origin, body.WorldCenterOfMass), body.Rotation);
        _desiredVelocity = Vector3.Zero;
        _caughtMark.Clear();
        _heldMark.MoveTo(entity, _holdMaterial);
        ShowMarker(isHolding: true);
        return true;
    }

    /// <summary>The body keeps its speed, so it can be thrown.</summary>
    public void Drop()
    {
        ShowMarker(isHolding: false);
        HoldingInteractableObject?.GetInteractive<RagdollCharacterController>()?.ChangeCanStandUp(true);
        _heldMark.Clear();
        Catch(null);
    }

    public void Freeze()
    {
        if (LastCatchedInteractive is not { CanBeFreezed: true } entity)
            return;

        if (!entity.IsFreezed)
            InteractableObjectHighlighter.HighlightInteraciveObject(entity, _freezeMaterial);
        entity.Freeze();
        Drop();
        ObjectToFreezeStateChanged?.Invoke(true);
    }

    public void Unfreeze()
    {
        if (LastCatchedInteractive is not { CanBeFreezed: true } entity)
            return;

        entity.Unfreeze();
        InteractableObjectHighlighter.UnhighlightInteractiveObject(entity, _freezeMaterial);
        ObjectToFreezeStateChanged?.Invoke(false);
    }

    public void RotateX(float rate) => _turnInput.X = rate;

    public void RotateY(float rate) => _turnInput.Y = rate;

    public void RotateZ(float rate) => _turnInput.Z = rate;

    protected override void EachFrame()
    {
        if (!IsActive || HoldingObject is not { } body)
            return;

        _desiredVelocity = (ViewRay.Current.PointAt(_catchDistance) - body.WorldCenterOfMass) * moveSpeed;
        _targetRotation *= Quaternion.FromAngles(_turnInput * rotateSpeed);
        _pivot.SetPose(body.WorldCenterOfMass, body.Rotation);
    }

    protected override void AfterUpdates()
    {
        if (!IsActive || HoldingObject is not null)
            return;

        // Also the way out of holding something that was destroyed meanwhile.
        ShowMarker(isHolding: false);
        RayHit hit = ViewRay.Hit(_raycastDistance, _layerMask);
        _movePoint.Position = hit.IsHit ? hit.Point : OutOfSight;
        Catch(hit is { IsHit: true, Body: not null } && hit.Owner<InteractableObject>() is { Rigidbody: not null } entity ? entity : null);
        if (LastCatchedInteractive is { } caught)
            ObjectToFreezeStateChanged?.Invoke(caught is { CanBeFreezed: true, IsFreezed: true });
    }

    protected override void EachPhysicsStep()
    {
        if (!IsActive || HoldingObject is not { } body)
            return;

        Quaternion remaining = _targetRotation * body.Rotation.Inverted;
        float shortWayRound = remaining.W < 0f ? -1f : 1f;
        body.MaxSpin = FastestSpin;
        body.Velocity = _desiredVelocity;
        body.AngularVelocity = new Vector3(remaining.X, remaining.Y, remaining.Z) * shortWayRound / Clock.Step;
    }

    /// <summary>A character's own body is its walking capsule, which only follows a limp puppet.</summary>
    private static Body? HandleOf(InteractableObject? entity) =>
        (entity?.GetInteractive<RagdollCharacterController>()?.Puppet.Hips.Body ?? entity?.Rigidbody).IfAlive();

    private void Catch(InteractableObject? entity)
    {
        // A destroyed entity reads as none, but its loss is still to be announced.
        if (entity == LastCatchedInteractive && entity == _caughtMark.Entity && _hasCatch == (entity is not null))
            return;

        (LastCatchedInteractive, _hasCatch) = (entity, entity is not null);
        _caughtMark.MoveTo(entity, _highligthMaterial);
        HasObjectToCatchStateChanged?.Invoke(entity is not null);
    }

    private void ShowMarker(bool isHolding)
    {
        _pivot.SceneObject.SetActive(isHolding);
        _movePoint.SceneObject.SetActive(!isHolding);
    }
}
