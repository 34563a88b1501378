namespace CodeBase.UI.Windows;

/// <summary>Tells the player that a rewarded video did not pay out.</summary>
public sealed class UIFailedToLoadAdsWindow : UIServiceWindow;
