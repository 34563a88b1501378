using Game.Settings;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Painting;

/// <summary>With advanced gore on, lets the wounds painted on a skin sink towards a point that moves with the body.</summary>
public sealed class DeformPointSetter : Component
{
    [Authored] internal PaintSurface _paintable = null!;
    [Authored] internal Transform _targetTransform = null!;
    [Authored] internal SkinnedVisual _meshRenderer = null!;

    /// <summary>In the target's space.</summary>
    [Authored] internal Vector3 _point;

    private bool _isStopped;

    /// <summary>Gives the skin its shape back, for good.</summary>
    public void Stop()
    {
        _isStopped = true;
        _meshRenderer.Paint.CollapsePoint = null;
    }

    protected override void AfterUpdates()
    {
        if (!_isStopped && _paintable.IsActive)
            _meshRenderer.Paint.CollapsePoint = GoreSettings.IsAdvancedGoreApplied ? _targetTransform.PointToWorld(_point) : null;
    }
}
