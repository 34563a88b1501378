namespace Tarnwick.Engine.Physics;

/// <summary>
/// Holds the body of its object to another body, or to the world. Every setting may be written at any time and counts from the
/// next step. A joint that is disabled, or whose other body is inactive or destroyed, holds nothing.
/// </summary>
[RunOrder(RunOrderAttribute.Engine + 10)]
public abstract partial class Joint : Component
{
    /// <summary>Connecting the same body again keeps an anchor that is this near, so that steering does not make it creep.</summary>
    private const float AnchorCreep = 0.02f;

    [Authored] private Body? _connectedBody;
    [Authored] private Vector3 _anchor;
    [Authored] private Vector3? _givenConnectedAnchor;

    private Body? _body;
    private bool _hasRestPose;
    private Quaternion _takenRestRotation = Quaternion.Identity;
    private Quaternion _restWorldRotation = Quaternion.Identity;
    private Vector3 _foundConnectedAnchor;

    /// <summary>The body that is held: the one on this object.</summary>
    public Body? Body => _body.IsAlive() ? _body : _body = Get<Body>();

    /// <summary>None means the world. Setting it takes the bodies' present pose as the rest pose, and leaves their speeds alone.</summary>
    public Body? ConnectedBody
    {
        get => _connectedBody;
        set
        {
            _connectedBody = value;
            if (IsCreated)
                TakeRestPose();
        }
    }

    /// <summary>The pivot, in this object's space. It grows with the object's scale.</summary>
    public Vector3 Anchor
    {
        get => _anchor;
        set
        {
            if (value == _anchor)
                return;

            _anchor = value;
            if (_hasRestPose)
                _foundConnectedAnchor = AnchorSeenFromConnected();
        }
    }

    /// <summary>While on, the connected anchor is wherever the anchor was in the rest pose, whatever has been written to it.</summary>
    public bool FindsConnectedAnchor { get; set; } = true;

    /// <summary>The pivot in the connected body's space, or in the world.</summary>
    public Vector3 ConnectedAnchor
    {
        get => !FindsConnectedAnchor && _givenConnectedAnchor is { } given ? given
            : _hasRestPose || SceneObject is null ? _foundConnectedAnchor
            : AnchorSeenFromConnected();
        set => _givenConnectedAnchor = value;
    }

    /// <summary>The body's rotation relative to the connected one at which all angles are zero. None: as they stood when joined.</summary>
    public Quaternion? RestRotation { get; set; }

    /// <summary>The joint's X axis, in this object's space. Zero means the object's own.</summary>
    public Vector3 Axis { get; set; } = Vector3.Right;

    public float BreakForce { get; set; } = float.PositiveInfinity;

    public float BreakTorque { get; set; } = float.PositiveInfinity;

    /// <summary>Whether the two bodies still collide with each other.</summary>
    public bool BodiesCollide { get; set; }

    /// <summary>Above 1, this joint treats its own body as that many times lighter. Joints are stiffest with both scales at 1.</summary>
    public float MassScale { get; set; } = 1f;

    public float ConnectedMassScale { get; set; } = 1f;

    /// <summary>How far the two anchors are apart, in metres.</summary>
    public float Gap => Body is { } body ? Vector3.Distance(PointToWorld(body, _anchor), PointToWorld(Other, ConnectedAnchor)) : 0f;

    private Body? Other => _connectedBody.IfAlive();

    private protected Quaternion RestWorldRotation => _restWorldRotation;

    /// <summary>How the body has turned from the rest pose, in the joint's axes.</summary>
    private protected Quaternion Turn => Body is { } body && _hasRestPose
        ? (RotationOf(Other) * (RestRotation ?? _takenRestRotation) * Axes).Inverted * body.Rotation * Axes
        : Quaternion.Identity;

    protected override void WhenCreated()
    {
        // A joint to the world waits for its first step, as a new object is often put in its place only after it is made.
        if (_connectedBody is not null)
            TakeRestPose();
    }

    protected override void WhenEnabled() => JointSystem.Add(this);

    protected override void WhenDisabled()
    {
        Unbind();
        JointSystem.Remove(this);
    }

    private static Quaternion RotationOf(Body? body) => body?.Rotation ?? Quaternion.Identity;

    private static Vector3 PointToWorld(Body? body, Vector3 point) =>
        body is null ? point : body.Position + body.Rotation * (point * body.Transform.WorldScale);

    private void TakeRestPose()
    {
        if (Body is not { } body)
            return;

        _restWorldRotation = body.Rotation;
        _takenRestRotation = (RotationOf(Other).Inverted * _restWorldRotation).Normalized;
        _hasRestPose = true;

        // Passing through "no body" on the way back to the same one must not lose the anchor.
        Vector3 anchor = AnchorSeenFromConnected();
        bool isRebound = _boundConnected is not null && _boundConnected == Other?.Solid;
        _foundConnectedAnchor = isRebound && Vector3.Distance(anchor, _boundConnectedAnchor) < AnchorCreep ? _boundConnectedAnchor : anchor;
    }

    private Vector3 AnchorSeenFromConnected()
    {
        Vector3 world = Body is { } body ? PointToWorld(body, _anchor) : Transform.PointToWorld(_anchor);
        return Other is { } other ? (other.Rotation.Inverted * (world - other.Position)).DividedBy(other.Transform.WorldScale) : world;
    }
}
