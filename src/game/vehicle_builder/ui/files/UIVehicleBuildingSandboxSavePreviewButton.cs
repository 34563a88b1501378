namespace CodeBase.UI.Crafts;

using Tarnwick.Engine.UI;

/// <summary>A saved craft as a button of a plain list.</summary>
public sealed class UIVehicleBuildingSandboxSavePreviewButton : UIHighlightedButton
{
    [Authored] internal Label _saveName = null!;

    public VehicleCraftSaveFile VehicleCraftSaveFile { get; private set; } = null!;

    public void Init(VehicleCraftSaveFile save) => (VehicleCraftSaveFile, _saveName.Text) = (save, save.SaveName.ToUpperInvariant());
}
