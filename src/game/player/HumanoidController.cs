namespace CodeBase.Infrastructure.Systems.Player.Controllers;

using CodeBase.Infrastructure.Services;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Physics;
using DriverData = Core.Systems.InteractableSystem.DriverData;

/// <summary>Lets the player be a person: moves the body as seen from the camera, and passes on every action.</summary>
public sealed partial class HumanoidController : EntityController<Humanoid>
{
    private const float MoveTargetDistance = 15f;
    private const float StrafeDeflection = 0.5f;

    private const float AimRange = 800f;

    /// <summary>How far into what is hit to aim. Seen from over a shoulder, a gun held close to it would only graze its near side.</summary>
    private const float AimDepth = 0.1f;

    /// <summary>How far beside the crosshair a blow still finds somebody. On the run it slips off them before the blow lands.</summary>
    private const float BlowGirth = 0.3f;

    /// <summary>Of a body that stands upright. The chest itself leans into a blow, past whoever is touched.</summary>
    private static readonly Vector3 Shoulders = new(0f, 1.5f, 0f);

    private readonly LayerMask _layerMask =
        LayerMask.Of(Layers.Ragdoll, Layers.PhysicalObject, Layers.StableRagdoll, Layers.Wall, Layers.Floor);

    public Humanoid Humanoid => Entity;

    /// <summary>Seats the humanoid in a vehicle and hands the player over to that.</summary>
    public void Drive(IDriveable driveable)
    {
        if (!Humanoid.CanDrive)
        {
            Log.Warning($"{Humanoid.SceneObject.Name} is trying to drive while CanDrive is false.");
            return;
        }

        driveable.Drive(new DriverData(Humanoid));
        RequestControlOf((IInteractable)driveable);
    }

    protected override void TakeOver()
    {
        ListenToMovement(Input.Humanoid);
        ListenToCombat(Input.Humanoid);
        Humanoid.InteractSensor.HighlightFoundedObjects = true;
        Humanoid.InteractSensor.Activate();
        Humanoid.DeactivateAI();

        // Only a player opens the hand that holds somebody up, and this one has just left it.
        (Humanoid.GrabOwner.IfAlive() as Humanoid)?.UngrabCharacter();
        TakeOverView(Input.Humanoid);
    }

    protected override void Steer()
    {
        StrikeWhenFree();
        UpdateView();
        ViewSteering.PlaceAheadOfView(Humanoid.Movement.MoveTarget, MoveTargetDistance);

        if (IsAiming || Humanoid.IsHurling)
            Humanoid.LookAtPoint(FindAimPoint());
        else
            Humanoid.SetLookTargetRotation(ViewSteering.View.Rotation);

        // The camera looks past the body's shoulder, and whoever stands close is well to the side of that line.
        if (FacesView && !IsFirstPerson)
            Humanoid.Movement.MoveTarget.Rotation = Quaternion.Looking(FindAimPoint() - Humanoid.Animator.Transform.Position);

        if (Humanoid.IsShootingLasers)
            Humanoid.AimLasers(FindAimPoint());

        Vector2 stick = Input.Humanoid.Move.Vector;
        Humanoid.Movement.Move(IsAiming || FacesView
            ? stick.Normalized * StrafeDeflection
            : ViewSteering.TurnAndSpeed(stick, Humanoid.Animator.Transform));
    }

    protected override void HandBack()
    {
        // The releases of these will not be heard any more.
        Humanoid.StopShooting();
        Humanoid.LaserEyeShooting(false);
        Humanoid.Boost(false);

        Humanoid.InteractSensor.HighlightFoundedObjects = false;
        Humanoid.InteractSensor.Deactivate();
        Humanoid.Movement.Stop(false);
        Humanoid.ActivateAI();
        SetAiming(false);
        FaceView(false);
        Humanoid.SetHeadVisible(true);
        _fpvRagdollConstraint?.Deactivate();
    }

    private void ListenToMovement(InputData.HumanoidActions actions)
    {
        OnCanceled(actions.Move, Humanoid.StopMoving);
        OnPerformed(actions.Walk, () => Humanoid.Walking = !Humanoid.Walking);
        OnPerformed(actions.Jump, Jump);
        OnPerformed(actions.TakeOff, TakeOff);
        OnHeld(actions.Boost, Humanoid.Boost);
        OnStarted(actions.Rope, ToggleRope);
        OnPerformed(actions.Ragdoll, Humanoid.TryRagdoll);
        OnStarted(actions.BreakControll, RequestReturn);
    }

    private void Jump()
    {
        if (Humanoid.Get<RopeSwingTest>() is { IsAttached: true } rope)
            rope.OnJump();
        else
            Humanoid.Movement.Jump();
    }

    private void TakeOff()
    {
        if (Humanoid.SuperHuman)
            Humanoid.TakeOff();
        else
            Jump();
    }

    private void ToggleRope()
    {
        RopeSwingTest? rope = Humanoid.Get<RopeSwingTest>();
        if (rope is { IsAttached: true })
            rope.Detach();
        else
            rope?.ShotWeb();
    }

    private Vector3 FindAimPoint()
    {
        Transform view = ViewSteering.View;
        float scale = Humanoid.Animator.Transform.LocalScale.X;
        (float range, float girth) = (AimRange * scale, BlowGirth * scale);

        // Nobody means what stands between the camera and the body.
        float start = Vector3.Dot(Humanoid.Animator.Transform.PointToWorld(Shoulders) - view.Position, view.Forward);
        Transform? load = (Humanoid.CurrentGrabbedObject as GravityGun)?.Load ?? Humanoid.GrabbedHumanoid?.Transform;
        RayHit[] hits = Humanoid.IsDealingBlow
            ? Cast.SphereAll(view.PointToWorld(Vector3.Forward * (start - 2f * girth)), girth, view.Forward, range, _layerMask, Triggers.Ignore)
            : Cast.RayAll(view.Position + view.Forward * start, view.Forward, range, _layerMask, Triggers.Ignore);
        RayHit hit = Array.Find(
            hits,
            met => met.Distance > 0f && !met.Transform.IsWithin(Humanoid.Transform) && (load is null || !met.Transform.IsWithin(load)));
        return hit.IsHit ? hit.Point + view.Forward * AimDepth : view.Position + view.Forward * range;
    }
}
