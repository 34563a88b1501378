namespace CodeBase.UI.Windows;

/// <summary>The button that drops the body. The on-screen control beside it does the work.</summary>
public sealed class UIRagdollButton : UIHighlightedButton;
