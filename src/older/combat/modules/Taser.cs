/*
 * Hooks a character with a ray and jolts its muscles in each physics step until the wire lets go.
 * Shot finds the body, and TryHook stores the ragdoll, its entity, and the body with the hooked
 * point. UpdatePhysics then moves the wire and applies the jolts, or calls StopShooting when the
 * body is gone or too far away. The stored references are set together and cleared together, and a
 * null _currentActiveRagdoll means that nobody is hooked.
 */
namespace Game.WeaponSystem;

using Game.InteractiveSystem;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Puppets;

/// <summary>Hooks a character with a live wire, and keeps it down and twitching for as long as the wire holds.</summary>
public sealed class Taser : GunModule, IFixedUpdateable
{
    private const float JoltTorque = 10_000f;

    [Authored] internal LayerMask _rayLayerMask;
    [Authored] internal SoundSource _taserAudio = null!;
    [Authored] internal SoundClip? _shotClip;
    [Authored] internal SoundClip? _stopClip;
    [Authored] internal BezierLine _taserRay = null!;
    [Authored] internal Transform _taserRayStart = null!;
    [Authored] internal Transform _taserRayEnd = null!;
    [Authored] internal Transform _taserRayBeforeEnd = null!;
    /// <summary>
    /// Limits the wire and not the shot, whose reach is FirearmParameters.ShotDistance. A hook made
    /// farther out than this is dropped in the next physics step.
    /// </summary>
    [Authored] internal float _maxRayDistance;

    /// <summary>How far the wire sags at its full reach.</summary>
    [Authored] internal float _maxLowerPointDistance;
    [Authored] internal Material _electroMaterial = null!;

    private RagdollCharacterController? _currentActiveRagdoll;
    private InteractableObject? _currentInteractableObject;
    private Body? _catchedRigidbody;
    /// <summary>
    /// In the space of the hooked body, so that the wire's end follows the body as it moves and
    /// turns.
    /// </summary>
    private Vector3 _catchedPosition;

    public override string Name => "TASER";

    public override void Init(IInteractable initData)
    {
        base.Init(initData);
        _taserRay.Deactivate();
    }

    public override void Dispose() => StopShooting();

    public override void Shot(Vector3 position, Vector3 direction)
    {
        // One victim at a time: while the wire holds, a further shot does nothing and makes no
        // sound.
        if (_currentActiveRagdoll is not null)
            return;

        Cast.Ray(position, direction, out RayHit hit, FirearmParameters.ShotDistance, _rayLayerMask, Triggers.Ignore);
        // Size is judged by the collider that was hit, along X only. Too large a target is not
        // hooked, but the shot is still heard.
        if (hit.Body is { } body && hit.Collider.Transform.WorldScale.X <= PuppetBlows.GiantScale)
            TryHook(body, hit.Point);

        _taserAudio.PlayOnce(_shotClip);
    }

    public override void StopShooting()
    {
        if (_currentActiveRagdoll is not { } character)
            return;

        // A dead puppet must not be allowed up again, and a destroyed one can no longer be asked.
        if (character.IsAlive() && !character.Puppet.IsDead)
            character.ChangeCanStandUp(true);

        // Never null here, since TryHook sets the entity together with the ragdoll.
        RemoveMaterial(_currentInteractableObject!.MeshRenderersContainers, _electroMaterial);
        (_currentActiveRagdoll, _currentInteractableObject, _catchedRigidbody) = (null, null, null);
        _taserAudio.Stop();
        _taserAudio.PlayOnce(_stopClip);
        _taserRay.Deactivate();
    }

    public void UpdatePhysics()
    {
        if (_currentActiveRagdoll is null)
            return;

        // The order matters: the hooked point can be worked out only from a living body.
        // TryHangWire also places the wire, so this test is what moves it.
        if (!_catchedRigidbody.IsAlive() || !TryHangWire(_catchedRigidbody.Transform.PointToWorld(_catchedPosition)))
        {
            StopShooting();
            return;
        }

        foreach (Muscle muscle in _currentActiveRagdoll.Puppet.Muscles)
        {
            Transform bone = muscle.Transform;
            // Each axis draws for itself, so one muscle may get -10,000 about its right and
            // forward axes and nothing about its up axis.
            muscle.Body.AddTorque(bone.Right * DrawJolt() + bone.Up * DrawJolt() + bone.Forward * DrawJolt(), ForceKind.Impulse);
        }
    }

    public static void ApplyMaterial(List<MeshRenderersContainer> containers, Material material) =>
        containers.ForEach(meshes => meshes.ApplyMaterial(material));

    public static void RemoveMaterial(List<MeshRenderersContainer> containers, Material material) =>
        containers.ForEach(meshes => meshes.RemoveMaterial(material));

    /// <summary>
    /// Gives the full negative torque or none, with even chances, so the average is -5,000 and not
    /// zero.
    /// </summary>
    private static float DrawJolt() => Chance.Value < 0.5f ? -JoltTorque : 0f;

    private void TryHook(Body body, Vector3 point)
    {
        if (body.GetInParents<InteractableObject>() is not { } entity || !entity.TryGetInteractive(out ICharacter? character))
            return;

        (_currentInteractableObject, _currentActiveRagdoll) = (entity, character.RagdollCharacterController);
        (_catchedRigidbody, _catchedPosition) = (body, body.Transform.PointToLocal(point));
        _currentActiveRagdoll.ChangeCanStandUp(false);
        _currentActiveRagdoll.LoseBalanceImmediatly();
        ApplyMaterial(entity.MeshRenderersContainers, _electroMaterial);
        _taserRay.Activate();
        _taserAudio.Play();
    }

    private bool TryHangWire(Vector3 hook)
    {
        Vector3 muzzle = ShotPosition.Position;
        float length = Vector3.Distance(muzzle, hook);
        if (length > _maxRayDistance)
            return false;

        // The sag grows with the length. With a reach of 10, a full sag of 2 and a length of 5,
        // the wire hangs 1 below its lower end.
        float lowest = MathF.Min(muzzle.Y, hook.Y) - _maxLowerPointDistance * length / _maxRayDistance;
        (_taserRayStart.Position, _taserRayEnd.Position) = (muzzle, hook);
        // Halfway between the ends in X and Z; only the height is replaced.
        _taserRayBeforeEnd.Position = ((muzzle + hook) / 2f) with { Y = lowest };
        return true;
    }
}
