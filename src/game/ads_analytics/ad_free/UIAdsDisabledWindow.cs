namespace CodeBase.UI.Windows;

/// <summary>Tells the player that the ad-free time is running.</summary>
public sealed class UIAdsDisabledWindow : UIServiceWindow;
