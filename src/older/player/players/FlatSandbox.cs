using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;

/// <summary>Makes a scene flat: whatever is created stays in one plane, and people are watched from the side.</summary>
public sealed class FlatSandbox : Component
{
    private const float HalfViewHeight = 4f;

    private static readonly Vector3 ViewOffset = new(0f, 1f, -12f);
    private static readonly Quaternion FromTheSide = Quaternion.FromAngles(12f, 0f, 0f);

    private EntitiesFactory _entitiesFactory = null!;
    private IPlayerCamera _camera = null!;

    public void Construct(EntitiesFactory entitiesFactory, IPlayer player) =>
        (_entitiesFactory, _camera) = (entitiesFactory, player.PlayerCamera);

    protected override void WhenEnabled()
    {
        _entitiesFactory.EntityCreated += Flatten;
        _entitiesFactory.CharaterCreated += Flatten;
        _camera.ObserveSetupChanged += WatchFromTheSide;
    }

    protected override void WhenDisabled()
    {
        _entitiesFactory.EntityCreated -= Flatten;
        _entitiesFactory.CharaterCreated -= Flatten;
        _camera.ObserveSetupChanged -= WatchFromTheSide;
    }

    private static void Flatten(string id, InteractableObject entity)
    {
        if (entity.Rigidbody is Body body)
            body.SceneObject.Add<Sandbox2DRigidbodyFixer>().Init(body);

        if (entity.GetInteractive<ICharacter>() is not { } person)
            return;

        foreach (ObserveSetup view in new[] { person.TPPSetup, person.TPPCombatCameraSetup, person.TPPLoseBalanceCameraSetup })
            (view.Offset, view.RotationFreeze, view.ProjectionOrthographic, view.ProjectionOrthographicSize) =
                (ViewOffset, true, true, HalfViewHeight);

        person.FPPSetup.Blocked = true;
    }

    /// <summary>The rig takes a flat view as it stands: it would go on following and facing whatever it did before.</summary>
    private void WatchFromTheSide(ObserveSetup view)
    {
        if (view.ProjectionOrthographic)
            (_camera.Root.Require<CameraMover>().target, _camera.Root.Rotation) = (view.Root, FromTheSide);
    }
}
