/*
 * Puts the clicked sky up through the skybox tool, with its sunlight, then reports the map as
 * changed.
 */
namespace CodeBase.UI;

using CodeBase.Gameplay.MapEditor;
using CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>The skies. A click puts one up at once.</summary>
public sealed class UIMapEditorSkyboxToolPanel : UIMapEditorMaterialPanel
{
    protected override MapEditorSkyboxTool Tool => Editor.GetToolByType<MapEditorSkyboxTool>()!;

    protected override ResourceTag Category => ResourceTag.SkyboxMaterial;

    protected override void Apply(UIMapEditorMaterialButton button)
    {
        // The cast throws for a plain material button, so the buttons handed to this panel must be
        // sky buttons.
        var sky = (UIMapEditorSkyboxMaterialButton)button;
        Tool.SetSkybox(sky.Material, sky.MaterialEntityID, sky.Color, sky.Intensity);
        Editor.UnsavedWork.NoteChange();
    }
}
