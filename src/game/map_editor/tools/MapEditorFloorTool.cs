/*
 * Puts a material on the map's floor and records it with its id through Remember. The default
 * takes the same path under its own id, so it is recorded like a chosen one.
 */
namespace CodeBase.Gameplay.MapEditor;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Engine.Rendering;

/// <summary>Sets what the map's floor is made of.</summary>
public sealed class MapEditorFloorTool : MapEditorSceneryTool
{
    protected override ResourceEntity Default => _mapEditorController.DefaultFloorMaterial;

    public void SetMaterial(Material material, string materialEntityID)
    {
        Remember(material, materialEntityID);
        _mapEditorController.Floor.Material = material;
    }

    protected override void ApplyDefault(Material material) => SetMaterial(material, Default.ID);
}
