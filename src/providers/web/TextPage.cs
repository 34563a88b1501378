namespace Tarnwick.Providers.Web;
/// <summary>A page that ships with the game, registered as a resource under its address.</summary>
public sealed class TextPage(string title, IReadOnlyList<PageSection> sections, IReadOnlyList<PageLink> links) : Asset
{
    public string Title { get; } = title;

    public IReadOnlyList<PageSection> Sections { get; } = sections;

    public IReadOnlyList<PageLink> Links { get; } = links;
}

/// <summary>A heading and the text under it.</summary>
public readonly record struct PageSection(string Heading, string Text);

/// <summary>A way from one page to another.</summary>
public readonly record struct PageLink(string Label, string Url);
