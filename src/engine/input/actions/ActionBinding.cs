namespace Tarnwick.Engine.Input;

/// <summary>One stored binding: a control path, or a composite followed by its parts. As a mask, only what is not empty counts.</summary>
public sealed record ActionBinding
{
    public string Name { get; init; } = "";

    public string Id { get; init; } = "";

    public string Path { get; init; } = "";

    public string Interactions { get; init; } = "";

    public string Processors { get; init; } = "";

    /// <summary>The control schemes that it belongs to, separated by semicolons.</summary>
    public string Groups { get; init; } = "";

    public string Action { get; init; } = "";

    public bool IsComposite { get; init; }

    public bool IsPartOfComposite { get; init; }

    public bool Matches(ActionBinding mask) =>
        Fits(Name, mask.Name) && Fits(Id, mask.Id) && Fits(Path, mask.Path) && Fits(Action, mask.Action)
        && (mask.Groups.Length == 0 || Groups.Split(';').Intersect(mask.Groups.Split(';')).Any());

    private static bool Fits(string value, string wanted) => wanted.Length == 0 || value.Equals(wanted, StringComparison.OrdinalIgnoreCase);
}
