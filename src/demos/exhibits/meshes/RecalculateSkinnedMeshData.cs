using Tarnwick.Engine.Rendering;

/// <summary>Gives a skinned mesh new normals on request.</summary>
public sealed class RecalculateSkinnedMeshData : Component
{
    /// <summary>Without one, it is the one on this object.</summary>
    [Authored] internal SkinnedVisual? _skinnedMeshRenderer;

    public void RecalculateNormals() => (_skinnedMeshRenderer ?? Get<SkinnedVisual>())?.Mesh?.ComputeNormals();
}
