using CodeBase.Infrastructure.Services;
using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Puppets;

/// <summary>Makes a scene flat: whatever is created stays in one plane, and people are watched from the side.</summary>
public sealed class FlatSandbox : Component
{
    private const float HalfViewHeight = 4f;

    /// <summary>Who stands ahead of a vehicle may be run over if its speed times their distance is more.</summary>
    private const float HarmlessApproach = 3f;

    private static readonly Vector3 ViewOffset = new(0f, 1f, -12f);
    private static readonly Quaternion FromTheSide = Quaternion.FromAngles(12f, 0f, 0f);

    private EntitiesFactory _entitiesFactory = null!;
    private IPlayerCamera _camera = null!;

    public void Construct(EntitiesFactory entitiesFactory, IPlayer player, Game.Older.Sandbox sandbox)
    {
        (_entitiesFactory, _camera) = (entitiesFactory, player.PlayerCamera);

        // One flies off from the side too, aims at the ground next to one's body, and places whatever faces along the plane.
        sandbox._activatePositionOffset = ViewOffset + Vector3.Right * 4f;
        SpawnerTool spawner = sandbox.GetSandboxToolByType<SpawnerTool>()!;
        spawner.Depth = Sandbox2DRigidbodyFixer.Depth;
        spawner.RotateEntityViewToLeft();
    }

    protected override void WhenEnabled()
    {
        _entitiesFactory.EntityCreated += Flatten;
        _entitiesFactory.CharaterCreated += Flatten;
        _entitiesFactory.VehicleCreated += Flatten;
        _camera.ObserveSetupChanged += WatchFromTheSide;
    }

    protected override void WhenDisabled()
    {
        _entitiesFactory.EntityCreated -= Flatten;
        _entitiesFactory.CharaterCreated -= Flatten;
        _entitiesFactory.VehicleCreated -= Flatten;
        _camera.ObserveSetupChanged -= WatchFromTheSide;
    }

    private static void Flatten(string id, InteractableObject entity)
    {
        if (entity.Rigidbody is Body body)
            KeepInPlane(body);

        // Whoever gets out does so at its side, beside the plane. They go to where it does not roll over them.
        entity.GetInteractive<IVehicle>()?.DriverOut += driver => SetDown(
            ((RagdollCharacterController)driver).Puppet,
            feet => IsInPlane(feet) && Vector3.Dot(feet - entity.Root.Position, ((Body)entity.Rigidbody!).Velocity) < HarmlessApproach);

        if (entity.GetInteractive<ICharacter>() is not { } person)
            return;

        // Whoever is felled leaves the capsule.
        Puppet puppet = person.RagdollCharacterController.Puppet;
        KeepInPlane(puppet.Hips.Body);

        SetDown(puppet, IsInPlane);
        foreach (ObserveSetup view in new[] { person.TPPSetup, person.TPPCombatCameraSetup, person.TPPLoseBalanceCameraSetup })
            (view.Offset, view.RotationFreeze, view.ProjectionOrthographic, view.ProjectionOrthographicSize) =
                (ViewOffset, true, true, HalfViewHeight);

        person.FPPSetup.Blocked = true;
    }

    /// <summary>They were put beside the plane, where nothing may have been in the way.</summary>
    private static void SetDown(Puppet puppet, Predicate<Vector3> canBeReached)
    {
        Vector3 spot = puppet.TargetRoot.Position with { Z = Sandbox2DRigidbodyFixer.Depth };
        puppet.Teleport(StandingRoom.Near(spot, puppet.Transform.Root, canBeReached), puppet.TargetRoot.Rotation);
    }

    private static bool IsInPlane(Vector3 feet) => MathF.Abs(feet.Z - Sandbox2DRigidbodyFixer.Depth) < 0.1f;

    private static void KeepInPlane(Body body) => body.SceneObject.Add<Sandbox2DRigidbodyFixer>().Init(body);

    /// <summary>The rig takes a flat view as it stands: it would go on following and facing whatever it did before.</summary>
    private void WatchFromTheSide(ObserveSetup view)
    {
        if (view.ProjectionOrthographic)
            (_camera.Root.Require<CameraMover>().target, _camera.Root.Rotation) = (view.Root, FromTheSide);
    }
}
