namespace Tarnwick.Engine;

/// <summary>Data that many objects refer to, such as a mesh, a clip or a descriptor. Copying an object never copies its assets.</summary>
[Shared]
public abstract class Asset
{
    /// <summary>For logs and look-ups. A catalogue names a nameless asset after the end of its address.</summary>
    public string AssetName { get; set; } = "";

    public override string ToString() => $"{AssetName} ({GetType().Name})";
}
