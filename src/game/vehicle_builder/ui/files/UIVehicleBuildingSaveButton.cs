/*
 * Shows the name of one save and turns its three buttons into events, which leave the work to
 * whoever listens.
 */
namespace CodeBase.UI.Crafts;

using Tarnwick.Engine.UI;

/// <summary>One line of the list of the player's crafts.</summary>
public sealed class UIVehicleBuildingSaveButton : Component
{
    [Authored] internal Label _saveName = null!;
    [Authored] internal UIButton _loadButton = null!;
    [Authored] internal UIButton _exportButton = null!;
    [Authored] internal UIButton _deleteButton = null!;

    public event Action<VehicleCraftSaveFile>? LoadButtonClicked;

    public event Action<VehicleCraftSaveFile>? ExportButtonClicked;

    /// <summary>
    /// Passes the entry and not the save, unlike the two events above; the listener reads the save
    /// from it.
    /// </summary>
    public event Action<UIVehicleBuildingSaveButton>? DeleteButtonClicked;

    public VehicleCraftSaveFile VehicleCraftSaveFile { get; private set; } = null!;

    public void Init(VehicleCraftSaveFile save) => (VehicleCraftSaveFile, _saveName.Text) = (save, save.SaveName);

    protected override void WhenCreated()
    {
        // The save is read at the click and not here, so Init may run after these hooks, but has
        // to run before the first click.
        _loadButton.ButtonClicked += _ => LoadButtonClicked?.Invoke(VehicleCraftSaveFile);
        _exportButton.ButtonClicked += _ => ExportButtonClicked?.Invoke(VehicleCraftSaveFile);
        _deleteButton.ButtonClicked += _ => DeleteButtonClicked?.Invoke(this);
    }
}
