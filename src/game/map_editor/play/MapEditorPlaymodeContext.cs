using Tarnwick.Engine.Rendering;

/// <summary>Marks the scene in which a player's own map is played, and holds the sun and the floor that the map restyles.</summary>
public sealed class MapEditorPlaymodeContext : Component
{
    public Light DirectionalLight { get; set; } = null!;

    public Visual Floor { get; set; } = null!;
}
