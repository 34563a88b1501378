namespace CodeBase.UI;

/// <summary>Holds the buttons that choose between building and deleting.</summary>
public sealed class UISandboxBuilderSubtoolSelectPanel : UIPanel;
