namespace Tarnwick.Engine;

/// <summary>Where a scene object is, relative to its parent and in the world.</summary>
public sealed partial class Transform : SceneElement
{
    /// <summary>About how many bytes one takes, with its list of children.</summary>
    public const int Footprint = 256;

    private Vector3 _localPosition;
    private Quaternion _localRotation = Quaternion.Identity;
    private Vector3 _localScale = Vector3.One;

    private Vector3 _position;
    private Quaternion _rotation;
    private Vector3 _scale;
    private Matrix4x4 _matrix;
    private int _version;

    // When a transform is stale, so are all that move with it.
    private bool _isStale = true;

    internal Transform(SceneObject owner)
    {
        SceneObject = owner;
        Transform = this;
    }

    public string Name => SceneObject.Name;

    /// <summary>
    /// While set, the object belongs to its parent but does not move, turn or scale with it, and its local values are the world's.
    /// Switching it either way leaves the object where it is.
    /// </summary>
    public bool StaysInWorld
    {
        get;
        set
        {
            if (field == value)
                return;

            (Pose pose, Vector3 scale) = (Pose, WorldScale);
            field = value;
            MarkMoved();
            Pose = pose;
            LocalScale = scale.DividedBy(Space?.WorldScale ?? Vector3.One);
        }
    }

    public Vector3 LocalPosition
    {
        get => _localPosition;
        set => SetLocalPose(value, _localRotation);
    }

    public Quaternion LocalRotation
    {
        get => _localRotation;
        set => SetLocalPose(_localPosition, value);
    }

    public Vector3 LocalAngles
    {
        get => _localRotation.Angles;
        set => LocalRotation = Quaternion.FromAngles(value);
    }

    public Vector3 LocalScale
    {
        get => _localScale;
        set
        {
            if (value == _localScale || Refuse(value.AllFinite, "scale"))
                return;

            _localScale = value;
            MarkMoved();
        }
    }

    public Vector3 Position
    {
        get => Fresh()._position;
        set => LocalPosition = Space?.PointToLocal(value) ?? value;
    }

    public Quaternion Rotation
    {
        get => Fresh()._rotation;
        set => LocalRotation = Space is null ? value : Space.Rotation.Inverted * value;
    }

    public Vector3 Angles
    {
        get => Rotation.Angles;
        set => Rotation = Quaternion.FromAngles(value);
    }

    public Pose Pose
    {
        get => new(Position, _rotation);
        set => SetPose(value.Position, value.Rotation);
    }

    /// <summary>The scale in the world along the transform's own axes. Only approximate under a parent that shears it.</summary>
    public Vector3 WorldScale => Fresh()._scale;

    public Vector3 Right
    {
        get => Rotation * Vector3.Right;
        set => Rotation = Quaternion.FromTo(Vector3.Right, value);
    }

    public Vector3 Up
    {
        get => Rotation * Vector3.Up;
        set => Rotation = Quaternion.FromTo(Vector3.Up, value);
    }

    public Vector3 Forward
    {
        get => Rotation * Vector3.Forward;
        set => Rotation = Quaternion.Looking(value);
    }

    /// <summary>Local to world, for row vectors as in <see cref="Vector3.Transform(Vector3, Matrix4x4)"/>.</summary>
    public ref readonly Matrix4x4 WorldMatrix => ref Fresh()._matrix;

    /// <summary>Differs from its last reading whenever the transform may have moved in the world since.</summary>
    public int Version => Fresh()._version;

    public void SetLocalPose(Vector3 position, Quaternion rotation)
    {
        if (TakeLocalPose(position, rotation))
            MarkMoved();
    }

    public void SetPose(Vector3 position, Quaternion rotation)
    {
        if (TakePose(position, rotation))
            MarkMoved();
    }

    public void LookAt(Vector3 point) => LookAt(point, Vector3.Up);

    public void LookAt(Vector3 point, Vector3 up)
    {
        if ((point - Position).HasDirection)
            Rotation = Quaternion.Looking(point - Position, up);
    }

    /// <summary>Turns about the transform's own axes.</summary>
    public void Turn(Vector3 angles) => LocalRotation *= Quaternion.FromAngles(angles);

    /// <summary>Swings round a line in the world.</summary>
    public void TurnAround(Vector3 point, Vector3 axis, float degrees)
    {
        var turn = Quaternion.Around(axis, degrees);
        SetPose(point + turn * (Position - point), turn * Rotation);
    }

    public Vector3 PointToWorld(Vector3 point) => Vector3.Transform(point, WorldMatrix);

    public Vector3 PointToLocal(Vector3 point) => VectorToLocal(point - Position);

    /// <summary>Rotates, ignoring scale.</summary>
    public Vector3 DirectionToWorld(Vector3 direction) => Rotation * direction;

    public Vector3 DirectionToLocal(Vector3 direction) => Rotation.Inverted * direction;

    /// <summary>Rotates and scales.</summary>
    public Vector3 VectorToWorld(Vector3 vector) => Vector3.TransformNormal(vector, WorldMatrix);

    public Vector3 VectorToLocal(Vector3 vector)
    {
        if (Space is null || Space.Fresh().IsScaledEvenly)
            return DirectionToLocal(vector).DividedBy(_scale);

        return (_localRotation.Inverted * Space.VectorToLocal(vector)).DividedBy(_localScale);
    }

    /// <summary>Takes the pose of the object's own body, which is no news to the watchers here: only those below are told.</summary>
    internal void ShowSimulated(in Pose pose)
    {
        if (TakePose(pose.Position, pose.Rotation))
            MarkStaleWithChildren();
    }

    /// <summary>What the local values are relative to; none for the world.</summary>
    private Transform? Space => StaysInWorld ? null : Parent;

    private bool IsScaledEvenly => _scale.X == _scale.Y && _scale.Y == _scale.Z;

    private bool TakePose(Vector3 position, Quaternion rotation) => Space is { } space
        ? TakeLocalPose(space.PointToLocal(position), space.Rotation.Inverted * rotation)
        : TakeLocalPose(position, rotation);

    /// <summary>Answers whether that was a move.</summary>
    private bool TakeLocalPose(Vector3 position, Quaternion rotation)
    {
        if ((position == _localPosition && rotation == _localRotation) || Refuse(position.AllFinite && rotation.AllFinite, "pose"))
            return false;

        _localPosition = position;
        _localRotation = MathF.Abs(rotation.LengthSquared() - 1f) < 1e-6f ? rotation : rotation.Normalized;
        return true;
    }

    private Transform Fresh()
    {
        if (_isStale)
            Refresh();
        return this;
    }

    private void Refresh()
    {
        _matrix = Matrix4x4.CreateFromQuaternion(_localRotation);
        _matrix.X *= _localScale.X;
        _matrix.Y *= _localScale.Y;
        _matrix.Z *= _localScale.Z;
        _matrix.Translation = _localPosition;
        (_rotation, _scale) = (_localRotation, _localScale);

        if (Space?.Fresh() is { } parent)
        {
            _matrix *= parent._matrix;
            _rotation = parent._rotation * _localRotation;
            _scale = parent.IsScaledEvenly ? parent._scale * _localScale : MeasureScale();
        }

        _position = _matrix.Translation;
        _isStale = false;
        _version++;
    }

    private Vector3 MeasureScale() => new(
        Vector3.Dot(_matrix.X.AsVector3(), _rotation * Vector3.Right),
        Vector3.Dot(_matrix.Y.AsVector3(), _rotation * Vector3.Up),
        Vector3.Dot(_matrix.Z.AsVector3(), _rotation * Vector3.Forward));

    private bool Refuse(bool isFinite, string what)
    {
        if (!isFinite)
            Log.Error($"[Scene] Refused a {what} that is not finite for \"{SceneObject.Path}\".");
        return !isFinite;
    }
}
