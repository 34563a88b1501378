/*
 * Holds a balloon to a body by a joint and draws the string between them. The owner calls Inflate
 * when enabled and StopListening when disabled, so that the health event is subscribed once at a
 * time. TieTo and Untie switch the joint, string and lift together, and Follow, run each frame,
 * notices when the body is lost or the balloon is too high. Popping and rising too high both raise
 * Ended, which leaves the removal to the owner.
 */
using Game.DamageSystem;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>The skin, gas and string of a balloon: what the balloons of both entity models have in common.</summary>
public sealed class BalloonRig
{
    [Authored] internal Body _selfRigidbody = null!;
    [Authored] internal HealthContainer _healthContainer = null!;
    [Authored] internal Vector2 _randomLength;
    [Authored] internal Material[] _randomMaterials = [];
    [Authored] internal MeshRenderersContainer _meshRenderersContainer = null!;
    [Authored] internal SoundSource _balloonSource = null!;
    [Authored] internal SoundClip? _inflateClip;
    [Authored] internal SoundClip? _snapClip;
    [Authored] internal SteadyForce _heliumForce = null!;
    [Authored] internal float _forceWhenFree;
    [Authored] internal float _forceWhenAttach;
    [Authored] internal float _destroyHeight = 100f;
    [Authored] internal LineVisual _ropeRenderer = null!;
    [Authored] internal ConfigurableJointParameters _attachParameters = null!;
    [Authored] internal Callback _popped = new();

    private Body? _attachedBody;
    private AxisJoint? _attachJoint;

    /// <summary>The balloon has popped or risen too high, and its entity should go.</summary>
    public event Action? Ended;

    /// <summary>
    /// Follows the field, so Untie must clear it as well as destroy the joint.
    /// </summary>
    public bool IsTied => _attachJoint is not null;

    public void Inflate()
    {
        _healthContainer.OnHealthEnded += OnHealthEnded;
        _balloonSource.PlayOnce(_inflateClip);

        // Picked once, so that all the renderers share one skin.
        Material skin = Chance.Pick(_randomMaterials);
        foreach (Visual visual in _meshRenderersContainer.Renderers)
            visual.Material = skin;
    }

    public void StopListening() => _healthContainer.OnHealthEnded -= OnHealthEnded;

    public void TieTo(Body body)
    {
        Log.Info($"Ballon attached to {body.SceneObject.Name}");
        // Tying again replaces the former joint, or the balloon would hang on two bodies.
        _attachJoint?.DestroyComponent();
        _attachedBody = body;
        _attachJoint = _selfRigidbody.SceneObject.Add(new AxisJoint { ConnectedBody = body });
        _attachParameters.ApplyParametersToJoint(_attachJoint);
        // Set after the shared parameters, so that the length drawn for this balloon is the one
        // that stands.
        _attachJoint.Reach = new AxisLimit(Chance.Range(_randomLength.X, _randomLength.Y));

        _heliumForce.Force = Vector3.Up * _forceWhenAttach;
        _ropeRenderer.SceneObject.SetActive(true);
        _balloonSource.PlayOnce(_snapClip);
    }

    public void Untie()
    {
        // Does no harm when nothing is tied: the string is hidden and the free lift set again.
        _attachJoint?.DestroyComponent();
        _attachJoint = null;
        _ropeRenderer.SceneObject.SetActive(false);
        _heliumForce.Force = Vector3.Up * _forceWhenFree;
    }

    /// <summary>To be called once a frame.</summary>
    public void Follow()
    {
        if (_attachJoint is null)
            return;

        // A body that no longer takes part in collisions counts as gone, even while it exists.
        if (!_attachedBody.IsAlive() || !_attachedBody.DetectsCollisions)
        {
            Untie();
            return;
        }

        _ropeRenderer.Points[0] = _selfRigidbody.Transform.Position;
        // The anchor is in the body's own space and must be converted each frame, as the body
        // moves and turns.
        _ropeRenderer.Points[1] = _attachedBody.Transform.PointToWorld(_attachJoint.ConnectedAnchor);
        if (_selfRigidbody.Position.Y > _destroyHeight)
            End("Ballon destroyed by heigth");
    }

    private void OnHealthEnded(HealthContainer container, float amount)
    {
        // The popped callback runs before Ended, while the owner has not yet been told to remove
        // the balloon.
        _popped.Invoke();
        End("Ballon health ended");
    }

    private void End(string reason)
    {
        Log.Info(reason);
        Ended?.Invoke();
    }
}
