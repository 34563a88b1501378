/*
 * Offers the terrain materials as samples and, when one is clicked, sets it on the floor tool and
 * notes unsaved work.
 */
namespace CodeBase.UI;

using CodeBase.Gameplay.MapEditor;
using CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>The floors. A click lays one at once.</summary>
public sealed class UIMapEditorFloorToolPanel : UIMapEditorMaterialPanel
{
    protected override MapEditorFloorTool Tool => Editor.GetToolByType<MapEditorFloorTool>()!;

    protected override ResourceTag Category => ResourceTag.TerrainMaterial;

    /// <summary>
    /// Reached only by a click; showing the panel merely highlights the first sample, so opening it
    /// notes no change.
    /// </summary>
    protected override void Apply(UIMapEditorMaterialButton button)
    {
        Tool.SetMaterial(button.Material, button.MaterialEntityID);
        Editor.UnsavedWork.NoteChange();
    }
}
