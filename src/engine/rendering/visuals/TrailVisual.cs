namespace Tarnwick.Engine.Rendering;

/// <summary>Draws the way that its object has lately come. The start is at the object; the end is the oldest point.</summary>
[RunOrder(ParticleEmitter.AfterMovers)]
public sealed class TrailVisual : RibbonVisual
{
    private readonly List<(Vector3 Position, float Time)> _points = [];

    /// <summary>Seconds that a point lasts.</summary>
    public float Lifetime { get; set; } = 1f;

    /// <summary>Metres between points.</summary>
    public float Spacing { get; set; } = 0.1f;

    /// <summary>While off, what is there fades and nothing is added.</summary>
    public bool IsEmitting { get; set; } = true;

    public int PointCount => _points.Count;

    private protected override int Length => _points.Count;

    public void Clear() => _points.Clear();

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        Clear();
    }

    protected override void AfterUpdates()
    {
        int expired = 0;
        while (expired < _points.Count && Clock.Time - _points[expired].Time > Lifetime)
            expired++;

        _points.RemoveRange(0, expired);
        if (IsEmitting)
            Follow(Transform.Position);
    }

    private protected override Vector3 WorldPoint(int index) => _points[^(index + 1)].Position;

    private protected override float Progress(int index) => Lifetime > 0f ? (Clock.Time - _points[^(index + 1)].Time) / Lifetime : 1f;

    // The newest point rides on the object until it is far enough from the one before to be left behind.
    private void Follow(Vector3 position)
    {
        if (_points.Count >= 2 && Vector3.Distance(_points[^1].Position, _points[^2].Position) < Spacing)
            _points[^1] = (position, Clock.Time);
        else
            _points.Add((position, Clock.Time));
    }
}
