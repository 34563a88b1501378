/*
 * Keeps the hole's size, height, motion and end of life. WhenCreated can first send it to the end
 * of a shot and grow it there; then EachFrame meets other holes and starts the dissolution, and
 * AfterUpdates moves it by the velocity that those meetings changed. Growth, draining and
 * dissolution all set Size, so that the core, the sensors and the timer stay in step with it.
 */
using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Tweens;

/// <summary>Hovers above the ground, swallows what it can pull in, eats smaller holes, and dissolves once it is too small.</summary>
public sealed partial class BlackHole : CapabilityComponent
{
    public const string OwnTag = "BlackHole";

    private const float HoverHeight = 2f;
    private const float HoverSpeed = 2f;
    private const float LeastSize = 0.01f;

    [Authored] internal Transform _coreTransform = null!;

    /// <summary>Gives the spawner's ghost its box.</summary>
    [Authored] internal SceneObject _placementBox = null!;
    [Authored] internal float _size;
    [Authored] internal float _dissolutionSizeThreshold;
    [Authored] internal float _dissolutionSizeRate;
    [Authored] internal Curve _dissolutionSizeCurve = Curve.Empty;
    [Authored] internal float _dissolutionDelay;
    [Authored] internal float _movementFrictionPerSize;
    [Authored] internal float _movementFrictionMax;
    [Authored] internal float _movementSpeedMax;

    /// <summary>The hole opens at the end of a shot along its forward axis, and grows there.</summary>
    [Authored] internal bool _projectileEnabled;
    [Authored] internal float _projectileRange;
    [Authored] internal LayerMask _projectileBlockLayers;
    [Authored] internal float _projectileInitialSize;
    [Authored] internal float _projectileBuildupSizeDuration;
    [Authored] internal Curve _projectileBuildupSizeCurve = Curve.Empty;

    /// <summary>
    /// Only its Y is read, as the ground level for hovering.
    /// </summary>
    private Vector3 _basePosition;
    private Tween? _projectileBuildupSequence;
    private Tween? _dissolutionSequence;
    /// <summary>
    /// Infinity means that no delay is running: the time since then is negative infinity, so
    /// DissolutionDelayPassed is false.
    /// </summary>
    private float _dissolutionBeganTime = float.PositiveInfinity;

    public override string Name => "BlackHole";

    public Vector3 Velocity { get; set; }

    public Vector3 CenterPosition => _coreTransform.Position;

    /// <summary>The point that it hovers over.</summary>
    public Vector3 BasePosition => Transform.Position with { Y = _basePosition.Y };

    /// <summary>The radius of the core.</summary>
    public float Size
    {
        get => _size;
        set
        {
            // The distance at which bodies count as inside follows the core's radius.
            _size = _noReturnDistanceThreshold = value;
            _coreTransform.LocalScale = new Vector3(value);
            // The sensor inherits the core's scale, so the size is left out here. With size 3 and
            // a radius scale of 2, 4 locally times 3 gives 12, the same as PullRadius.
            _pullSensor.Transform.LocalScale = new Vector3(2f * _pullRadiusScale);
            _otherHoleSensor.Radius = OtherHolePullRadius;
            // Reaching the threshold again cancels the delay, and a change below it starts the
            // delay afresh. Once the delay has passed the time is left alone, so the dissolution's
            // own resizing does not restart it.
            if (!WishDissolve)
                _dissolutionBeganTime = float.PositiveInfinity;
            else if (!DissolutionDelayPassed)
                _dissolutionBeganTime = Clock.Time;
        }
    }

    public float BasePositionOffsetY => _size + HoverHeight;

    public bool WishDissolve => _size < _dissolutionSizeThreshold;

    public bool DissolutionDelayPassed => _dissolutionDelay < Clock.Time - _dissolutionBeganTime;

    public bool DissolutionBegan => _dissolutionSequence is not null;

    /// <summary>Whatever is being swallowed goes with the hole.</summary>
    public override void Dispose()
    {
        // Both tweens write Size, and the second would also destroy the object at its end, so
        // neither may outlive the hole.
        _projectileBuildupSequence?.Kill();
        _dissolutionSequence?.Kill();
        (_projectileBuildupSequence, _dissolutionSequence) = (null, null);
        foreach (BlackHoleAbsorptionItem item in _absorptionItemSet)
            item.Destroy();

        _absorptionItemSet.Clear();
    }

    protected override void WhenCreated()
    {
        _basePosition = Transform.Position;
        if (_projectileEnabled)
            OpenAtEndOfShot();

        // The turn must follow the shot, which is aimed along the forward axis.
        Transform.Rotation = Quaternion.FromAngles(0f, Chance.Range(0f, 360f), 0f);
    }

    protected override void WhenEnabled() => _placementBox.SetActive(false);

    protected override void EachFrame()
    {
        MeetOtherHoles();
        // A hole of size 0.6 with a rate of 0.2 takes 3 seconds. DissolutionBegan stays true from
        // here until Dispose, so the tween is started once even if the hole grows again.
        if (WishDissolve && DissolutionDelayPassed && !DissolutionBegan)
            _dissolutionSequence = Resize(LeastSize, _size / _dissolutionSizeRate, _dissolutionSizeCurve).Then(() => SceneObject.Destroy());
    }

    protected override void AfterUpdates()
    {
        float seconds = Clock.DeltaTime;
        Velocity = Velocity.ClampedTo(_movementSpeedMax);
        Vector3 now = Transform.Position;
        // A hole of size 3 makes for 5 above its base. Each frame closes a share of the gap, 4% at
        // 0.02 s, so a change of size raises or lowers it smoothly.
        float height = Maths.Lerp(now.Y, _basePosition.Y + BasePositionOffsetY, HoverSpeed * seconds);
        Transform.Position = now with { Y = height } + Velocity * seconds;
        // Larger holes brake harder up to the maximum: size 3 with 0.5 per size loses 1.5 of speed
        // a second.
        Velocity = Maths.MoveTowards(Velocity, Vector3.Zero, seconds * MathF.Min(_size * _movementFrictionPerSize, _movementFrictionMax));
    }

    /// <summary>
    /// Goes through the property and not the field, so each tween step also updates the sensors and
    /// the timer.
    /// </summary>
    private Tween Resize(float size, float seconds, Curve easing) =>
        Tween.To(() => Size, value => Size = value, size, seconds).Eased(easing).Of(this);

    private void OpenAtEndOfShot()
    {
        (Vector3 start, Vector3 way, float fullSize) = (Transform.Position, Transform.Forward, _size);
        // The sweep uses the full size, read before Size is reduced, so that there is room for the
        // grown hole. A hit at 10 with size 3 puts the centre at 7.
        bool isBlocked = Cast.Sphere(start, fullSize, way, out RayHit hit, _projectileRange, _projectileBlockLayers, Triggers.Ignore);
        Transform.Position = start + way * (isBlocked ? hit.Distance - fullSize : _projectileRange);
        // Must come before Size is reduced, as the offset uses the full size. An end at height 10
        // with size 3 gives a base of 5, so the hole is back at 10 when fully grown.
        _basePosition = Transform.Position + Vector3.Down * BasePositionOffsetY;
        Size = _projectileInitialSize;
        _projectileBuildupSequence =
            Resize(fullSize, _projectileBuildupSizeDuration, _projectileBuildupSizeCurve).Then(() => _projectileEnabled = false);
    }
}
