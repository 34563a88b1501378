/// <summary>Keeps one object where another is.</summary>
public sealed class TransformsPiner : Component
{
    [Authored] internal Transform _initialTransform = null!;
    [Authored] internal Transform _folowingTransform = null!;

    /// <summary>
    /// Copies the world position alone, every frame, so the follower keeps its own rotation and
    /// scale.
    /// </summary>
    protected override void EachFrame() => _folowingTransform.Position = _initialTransform.Position;
}
