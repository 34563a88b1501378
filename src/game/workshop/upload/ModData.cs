namespace _Tarnwick._0._CodeBase.UI.Workshop.NewWorkshop;

using Tarnwick.Engine.Rendering;

/// <summary>What an editor offers to the upload window.</summary>
[Shared]
public sealed class ModData
{
    public string Name { get; set; } = "";

    public string Description { get; set; } = "";

    public Texture? Logo { get; set; }

    /// <summary>Everything in this folder becomes the mod's file.</summary>
    public string FolderPath { get; set; } = "";

    /// <summary>One of <see cref="ModTags"/>.</summary>
    public string? Tag { get; set; }
}
