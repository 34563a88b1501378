using Tarnwick.Engine.Rendering;

/// <summary>Lists the bones of a skinned mesh.</summary>
public sealed class SkinnedMeshDebug : Component
{
    /// <summary>None for the one on this object.</summary>
    [Authored] internal SkinnedVisual? _skinnedMeshRenderer;

    internal Transform?[] _bones = [];

    public void ShowBones() => _bones = [.. (_skinnedMeshRenderer ?? Require<SkinnedVisual>()).Bones];
}
