/// <summary>An entry of a <see cref="ButtonListPanel"/>.</summary>
public sealed class ListItem
{
    /// <summary>What the entry stands for.</summary>
    public object? Context { get; init; }

    public string Name { get; init; } = "";

    public int Index { get; internal set; } = -1;

    public static ListItem Make(object? context, string name) => new() { Context = context, Name = name };
}
