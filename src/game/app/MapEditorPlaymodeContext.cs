namespace CodeBase.Gameplay.MapEditor;

using Tarnwick.Engine.Rendering;

/// <summary>Marks the scene in which a saved map is played, and holds what takes that map's floor and sky.</summary>
public sealed class MapEditorPlaymodeContext : Component
{
    public Light DirectionalLight = null!;
    public MeshVisual Floor = null!;
}
