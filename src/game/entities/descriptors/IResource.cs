namespace CodeBase.Infrastructure.Systems.ResourceSystem;

using Tarnwick.Engine.UI;

/// <summary>Anything that a catalogue card can show.</summary>
[Shared]
public interface IResource
{
    string Name { get; }

    string Description { get; }

    Task<Sprite?> LoadIcon();
}
