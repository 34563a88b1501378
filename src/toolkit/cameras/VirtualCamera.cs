namespace Tarnwick.Toolkit.Cameras;

/// <summary>
/// A point of view that the <see cref="CameraDirector"/> may show. The <see cref="CameraStage"/> components beside it place and turn
/// it; without any it is wherever its transform is.
/// </summary>
public sealed class VirtualCamera : Component
{
    private static readonly List<VirtualCamera> Running = [];

    private readonly List<CameraStage> _stages = [];
    private readonly WallGuard _wallGuard = new();

    static VirtualCamera() => Runtime.OnReset(Running.Clear);

    /// <summary>The running camera of the highest priority; of equals, the one activated last.</summary>
    public static VirtualCamera? Live
    {
        get
        {
            VirtualCamera? best = null;
            foreach (VirtualCamera camera in Running)
                best = best is null || camera.Priority >= best.Priority ? camera : best;

            return best;
        }
    }

    public int Priority { get; set; }

    /// <summary>What the camera stays with, whatever its parent is.</summary>
    public Transform? Follow { get; set; }

    /// <summary>Vertical, in degrees.</summary>
    public float FieldOfView { get; set; } = 60f;

    /// <summary>The near plane down by the ground. It is up to four times as far from high up.</summary>
    public float Near { get; set; } = 0.1f;

    /// <returns>Null when the camera has no such stage.</returns>
    public T? Stage<T>()
        where T : CameraStage => Get<T>();

    /// <summary>Puts the camera there at once and has every stage carry on from that pose. Works on an inactive camera too.</summary>
    public void ForcePose(Vector3 position, Quaternion rotation)
    {
        Transform.Position = position;
        Transform.Rotation = rotation;
        _wallGuard.Restart();
        CollectStages();
        foreach (CameraStage stage in _stages)
            stage.Restart(this);
    }

    internal CameraState Evaluate(float deltaTime)
    {
        var state = new CameraState { Position = Transform.Position, Rotation = Transform.Rotation, FieldOfView = FieldOfView, Near = Near };
        CollectStages();
        Run(CameraStep.Turn, ref state, deltaTime);
        Run(CameraStep.Place, ref state, deltaTime);

        // The transform is where the next frame starts from, so it must not take in what the later stages add on top.
        Vector3 placed = state.Position;
        Run(CameraStep.Offset, ref state, deltaTime);
        Run(CameraStep.Look, ref state, deltaTime);
        if (state.Anchor is { } anchor)
            placed = state.Position = _wallGuard.Shorten(anchor, state.Position, Follow, deltaTime);

        if (_stages.Count > 0)
            (Transform.Position, Transform.Rotation) = (placed, state.Rotation);

        Run(CameraStep.Final, ref state, deltaTime);
        return state;
    }

    protected override void WhenEnabled() => Running.Add(this);

    protected override void WhenDisabled() => Running.Remove(this);

    private void CollectStages()
    {
        _stages.Clear();
        foreach (Component component in SceneObject.Components)
        {
            if (component is CameraStage stage)
                _stages.Add(stage);
        }
    }

    private void Run(CameraStep step, ref CameraState state, float deltaTime)
    {
        // By index, as a stage may force the pose, which fills the list again.
        for (int i = 0; i < _stages.Count; i++)
        {
            if (_stages[i].Step == step && _stages[i].IsEnabled)
                _stages[i].Apply(this, ref state, deltaTime);
        }
    }
}
