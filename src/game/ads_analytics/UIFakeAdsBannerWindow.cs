namespace CodeBase.UI.Windows;

/// <summary>Stands in for the banner while ads are faked.</summary>
public sealed class UIFakeAdsBannerWindow : UIServiceWindow;
