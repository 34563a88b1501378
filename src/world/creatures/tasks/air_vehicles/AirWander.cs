using Tarnwick.Toolkit.Graphs;

/// <summary>Flies from one random point to the next, round a centre and within a band of heights.</summary>
public abstract class AirWander<TFollower> : GraphAction where TFollower : AirVehiclePathFollower
{
    internal Variable<TFollower> _pathFollower = new();

    /// <summary>Without an anchor, each point is drawn round where the vehicle is.</summary>
    internal Variable<bool> _anchorIsEnabled = new();
    internal Variable<bool> _anchorAutoSetOnInitIsEnabled = new();
    internal Variable<Vector3> _anchorPosition = new();
    internal Variable<float> _travelMinRadius = new();
    internal Variable<float> _travelMaxRadius = new();
    internal Variable<float> _travelMinWorldHeight = new();
    internal Variable<float> _travelMaxWorldHeight = new();

    protected virtual bool NeedsNewPoint => !_pathFollower.Value.IsFollowing;

    /// <summary>The direction of the next point, and the share of the radius at which it lies.</summary>
    protected abstract Vector2 DrawOffset();

    protected override void WhenInitialized()
    {
        if (_anchorAutoSetOnInitIsEnabled.Value)
            _anchorPosition.Value = _pathFollower.Value.PathBeginPosition;
    }

    protected override void WhenStarted() => HeadForNewPoint();

    protected override void EachUpdate()
    {
        if (NeedsNewPoint)
            HeadForNewPoint();
    }

    protected override void WhenStopped() => _pathFollower.Value.StopFollowing();

    private void HeadForNewPoint()
    {
        Vector3 centre = _anchorIsEnabled.Value ? _anchorPosition.Value : _pathFollower.Value.PathBeginPosition;
        Vector2 place = centre.XZ + DrawOffset() * Chance.Range(_travelMinRadius.Value, _travelMaxRadius.Value);
        float height = Chance.Range(_travelMinWorldHeight.Value, _travelMaxWorldHeight.Value);
        _pathFollower.Value.SetPathWithPoint(VectorUtility.MapXYToXZ3(place, height));
    }
}
