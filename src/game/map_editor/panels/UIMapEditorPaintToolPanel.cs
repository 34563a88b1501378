/*
 * Lets the player choose a paint material and whether it covers one side or the whole shape. Both
 * choices go straight to the painter tool, which keeps them, while the button highlights only
 * mirror the mode. Creation selects the full mode, and StartWith applies the first material it is
 * given, so neither choice has to wait for a click.
 */
namespace CodeBase.UI;

using CodeBase.Gameplay.MapEditor;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using PaintMode = CodeBase.Gameplay.MapEditor.MapEditorPainterTool.PaintMode;

/// <summary>The paints, and the choice between painting one side and the whole shape.</summary>
public sealed class UIMapEditorPaintToolPanel : UIMapEditorMaterialPanel
{
    [Authored] internal UIHighlightedButton _paintModePartButton = null!;
    [Authored] internal UIHighlightedButton _paintModeFullButton = null!;

    protected override MapEditorPainterTool Tool => Editor.GetToolByType<MapEditorPainterTool>()!;

    protected override ResourceTag Category => ResourceTag.PrimitiveMaterial;

    public void SetPaintMode(PaintMode mode)
    {
        Tool.CurrentPaintMode = mode;
        _paintModePartButton.SetHighlighted(mode == PaintMode.Part);
        _paintModeFullButton.SetHighlighted(mode == PaintMode.Full);
    }

    protected override void WhenCreated()
    {
        _paintModePartButton.ButtonClicked += _ => SetPaintMode(PaintMode.Part);
        _paintModeFullButton.ButtonClicked += _ => SetPaintMode(PaintMode.Full);
        SetPaintMode(PaintMode.Full);
    }

    protected override void Apply(UIMapEditorMaterialButton button) => Tool.SetMaterial(button.Material, button.MaterialEntityID);

    /// <summary>
    /// Applies the first material just as a click would, after the base has done its own part.
    /// </summary>
    protected override void StartWith(UIMapEditorMaterialButton first)
    {
        base.StartWith(first);
        Apply(first);
    }
}
