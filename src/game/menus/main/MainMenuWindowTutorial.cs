namespace CodeBase.UI.Windows;

/// <summary>Marks the main menu as the home of a tutorial. It has no behaviour.</summary>
public sealed class MainMenuWindowTutorial : Component;
