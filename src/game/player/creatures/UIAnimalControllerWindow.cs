namespace CodeBase.UI.Windows;

/// <summary>The HUD of an animal.</summary>
public sealed class UIAnimalControllerWindow : UIControllerWindow;
