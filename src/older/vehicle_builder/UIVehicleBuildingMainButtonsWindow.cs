/*
 * Ends a test drive when its button is pressed. The handler binds the player to the sandbox's
 * interactable again, destroys the driven craft, goes back to the builder's place, empties a seat
 * if the scene has one, and then swaps the player window for the building window. The craft and
 * the place are found by name, so the objects in the scene must bear the names in the two
 * constants.
 */
using CodeBase.Gameplay.Crafts;
using CodeBase.UI.Crafts;
using Sandbox = Game.Older.Sandbox;

/// <summary>The older player's way back from a test drive to the builder.</summary>
public sealed class UIVehicleBuildingMainButtonsWindow : UIServiceWindow
{
    public const string DrivenCraftName = "CurrentVehicle";
    public const string BuilderPlaceName = "BuilderPosition";

    [Authored] internal UIHighlightedButton _returnToBuildingButton = null!;

    private IUIService _uiService = null!;
    private IPlayer _player = null!;
    private Sandbox _sandbox = null!;

    public void Construct(IUIService uiService, IPlayer player, Sandbox sandbox) =>
        (_uiService, _player, _sandbox) = (uiService, player, sandbox);

    protected override void WhenOpening(object?[] parameters) => OnClick(_returnToBuildingButton, ReturnToBuildingButtonClicked);

    // Only the return button leaves.
    protected override void CloseWindowButtonClicked(UIButton uiButton) { }

    private void ReturnToBuildingButtonClicked()
    {
        _player.ReleaseInteractable();
        _player.BindInteractable(_sandbox.SandboxInteractable);
        Scene.FindNamed(DrivenCraftName)?.Destroy();
        // The place gives its position to the sandbox's interactable and its rotation to the
        // camera. Without such an object both stay as they are.
        if (Scene.FindNamed(BuilderPlaceName) is { Transform: var place })
            (_sandbox.SandboxInteractable.Root.Position, _player.PlayerCamera.Root.Rotation) = (place.Position, place.Rotation);

        if (Scene.Find<Chair>() is { } seat)
        {
            seat.OutDriver();
            seat.HideCharacterModel();
        }

        _uiService.CloseWindow<UIPlayerWindow>();
        _uiService.OpenWindow(typeof(UIVehicleBuildingWindow)).Unawaited();
        _uiService.CloseWindow<UIVehicleBuildingMainButtonsWindow>();
    }
}
