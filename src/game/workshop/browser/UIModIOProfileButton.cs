/*
 * Starts opening the profile without waiting for a possible sign-in, then lets the base button
 * handle the press.
 */
namespace _Tarnwick._0._CodeBase.UI.Workshop;

/// <summary>Opens the browser's profile view.</summary>
public sealed class UIModIOProfileButton : UIButton
{
    [Authored] internal UIModioBrowserWindow _browserWindow = null!;

    protected override void Press()
    {
        _browserWindow.OpenProfile().Unawaited();
        base.Press();
    }
}
