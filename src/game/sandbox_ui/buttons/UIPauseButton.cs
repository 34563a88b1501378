namespace _Tarnwick._0._CodeBase.UI.Core;

/// <summary>The button that stops and starts time.</summary>
public sealed class UIPauseButton : UIToggleButton;
