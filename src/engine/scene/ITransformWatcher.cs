namespace Tarnwick.Engine;

/// <summary>Keeps a copy of a pose elsewhere, such as in the physics world, and so needs to hear of moves.</summary>
internal interface ITransformWatcher
{
    /// <summary>Called in the middle of a move, possibly many times a frame: note it, and read the pose later.</summary>
    void Moved(Transform transform);
}
