namespace CodeBase.UI.Windows;

/// <summary>The HUD of a flying creature.</summary>
public sealed class UIFlyingCreatureControllerWindow : UIControllerWindow;
