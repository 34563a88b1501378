namespace Tarnwick.Toolkit.Cameras;

using Tarnwick.Engine.Rendering;

/// <summary>Sits on the main camera and shows the live virtual camera through it. With none live, it leaves the camera alone.</summary>
public sealed class CameraDirector : Component
{
    private static readonly List<CameraDirector> Running = [];

    private Camera? _camera;
    private VirtualCamera? _shown;
    private CameraState? _lastView;

    // What separated the old view from the new at the switch. Fading this out, and not a fixed old pose, keeps up with a fast target.
    private Vector3 _positionGap;
    private Quaternion _rotationGap = Quaternion.Identity;
    private float _fieldOfViewGap;
    private float _blendTimeLeft;

    static CameraDirector()
    {
        FrameLoop.On(FramePhase.Camera, DirectAll);
        Runtime.OnReset(Running.Clear);
    }

    /// <summary>Real seconds from one virtual camera to the next; 0 cuts.</summary>
    public float BlendTime { get; set; } = 0.35f;

    public bool IsBlending => _blendTimeLeft > 0f;

    protected override void WhenEnabled()
    {
        _camera = Get<Camera>();
        Running.Add(this);
    }

    protected override void WhenDisabled() => Running.Remove(this);

    private static void DirectAll()
    {
        if (Running.Count == 0)
            return;

        VirtualCamera? live = VirtualCamera.Live;
        CameraState? view = live?.Evaluate(Clock.RealDeltaTime);
        foreach (CameraDirector director in Running)
            director.Show(live, view);
    }

    private void Show(VirtualCamera? live, CameraState? wanted)
    {
        if (live is null || wanted is not { } view)
        {
            (_shown, _lastView, _blendTimeLeft) = (null, null, 0f);
            return;
        }

        if (live != _shown && _lastView is { } last)
            BeginBlend(last, view);

        if (IsBlending)
            Blend(ref view, live);

        (_shown, _lastView) = (live, view);
        CameraShake.Apply(ref view);
        Transform.Position = view.Position;
        Transform.Rotation = view.Rotation;
        _camera?.FieldOfView = view.FieldOfView;

        // From high up nothing is near, and the depths of far things need telling apart.
        _camera?.Near = Maths.Clamp(view.Position.Y / 500f, view.Near, 4f * view.Near);
    }

    private void BeginBlend(in CameraState from, in CameraState to)
    {
        _positionGap = from.Position - to.Position;
        _rotationGap = Quaternion.Inverse(to.Rotation) * from.Rotation;
        _fieldOfViewGap = from.FieldOfView - to.FieldOfView;
        _blendTimeLeft = BlendTime;
    }

    private void Blend(ref CameraState view, VirtualCamera live)
    {
        _blendTimeLeft -= Clock.RealDeltaTime;
        float share = Math.Clamp(_blendTimeLeft / BlendTime, 0f, 1f);
        share *= share * (3f - 2f * share);

        Vector3 position = view.Position + _positionGap * share;
        view.Position = view.Anchor is null ? position : WallGuard.StepOutOfWalls(view.Position, position, live.Follow);
        view.Rotation *= Maths.Slerp(Quaternion.Identity, _rotationGap, share);
        view.FieldOfView += _fieldOfViewGap * share;
    }
}
