namespace CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>A workshop map that ships with the game, with the figures on its card.</summary>
public sealed class WorkshopMapEntity : SceneEntity
{
    public int Stars { get; init; }

    public int Likes { get; init; } = 100;

    public int Downloads { get; init; } = 1000;
}
