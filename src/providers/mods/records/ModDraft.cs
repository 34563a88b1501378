namespace Tarnwick.Providers.Mods;

/// <summary>A mod that is about to be published. Everything in the folder becomes its file.</summary>
public sealed record ModDraft(string Name, string Folder)
{
    public string Summary { get; init; } = "";

    public IReadOnlyList<string> Tags { get; init; } = [];

    public byte[]? LogoPng { get; init; }
}
