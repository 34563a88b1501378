/*
 * Registers the screen shown during a test drive, whose single button, also reached with the B
 * key, is passed to the window component as its way back to building.
 */
namespace Tarnwick.Data.Older;

using Tarnwick.Data.Menus;
using Tarnwick.Engine.Input;
using Tarnwick.Toolkit.UI;

/// <summary>The one button that ends a test drive of the older player's.</summary>
internal static class TestDriveWindow
{
    public static void Register() => OlderCatalogue.RegisterWindow<UIVehicleBuildingMainButtonsWindow>(Build);

    private static SceneObject Build() => Ui.Screen("Test drive",
            Ui.Button("Back to building", Icons.Undo).Primary().Shortcut(Key.B).AsHighlighted(out UIHighlightedButton back)
                .At(Spot.Top, 0f, Theme.LargeGap))
        .With(new UIVehicleBuildingMainButtonsWindow { _returnToBuildingButton = back });
}
