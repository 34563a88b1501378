/*
 * Applies a sky material together with the colour and strength of the directional light, after
 * handing the choice to the base class to remember; the default sky takes the same path, with its
 * light read from the default entity.
 */
namespace CodeBase.Gameplay.MapEditor;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Engine.Rendering;

/// <summary>Sets the map's sky, and the sunlight that goes with it.</summary>
public sealed class MapEditorSkyboxTool : MapEditorSceneryTool
{
    protected override SkyboxMaterialEntity Default => _mapEditorController.DefaultSkyboxMaterial;

    public void SetSkybox(Material material, string materialEntityID, Color color, float intensity)
    {
        Remember(material, materialEntityID);
        MapSky.Apply(material, _mapEditorController.DirectionalLight, color, intensity);
    }

    protected override void ApplyDefault(Material material) => SetSkybox(material, Default.ID, Default.Color, Default.Intensity);
}
