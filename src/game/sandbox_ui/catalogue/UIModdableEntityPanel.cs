/*
 * Turns the catalogue's current tag into an editor kind, hands it to the editor button, and shows
 * the panel only if the tag has an editor.
 */
namespace CodeBase.UI;

using CodeBase.Gameplay;
using CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>Offers the matching editor and the workshop while a catalogue lists things that players make.</summary>
public sealed class UIModdableEntityPanel : UIPanel
{
    [Authored] internal UIOpenGameplayEditorButton _editorButton = null!;
    [Authored] internal UIOpenWorkshopButton _workshopButton = null!;

    public void OnCategoryChanged(ResourceTag tag)
    {
        GameplayEditorKind kind = EditorOf(tag);
        _editorButton.SetEditorKind(kind);
        SetShown(kind != GameplayEditorKind.None);
    }

    /// <summary>
    /// The plain, local and workshop tags of one sort share an editor, so LocalStickman and
    /// WorkshopStickman both give StickmanEditor. Tags not listed, ResourceTag.None among them,
    /// give None, which hides the panel.
    /// </summary>
    private static GameplayEditorKind EditorOf(ResourceTag tag) => tag switch
    {
        ResourceTag.Stickman or ResourceTag.LocalStickman or ResourceTag.WorkshopStickman => GameplayEditorKind.StickmanEditor,
        ResourceTag.VehicleCraft or ResourceTag.LocalVehicleCraft or ResourceTag.WorkshopVehicleCraft => GameplayEditorKind.CraftEditor,
        ResourceTag.LocalMapEditor or ResourceTag.WorkshopMapEditor => GameplayEditorKind.MapEditor,
        _ => GameplayEditorKind.None,
    };
}
