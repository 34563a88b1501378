/// <summary>Tells the player that an imported file has been copied among their saves.</summary>
public sealed class UIFileCopiedWindow : UIServiceWindow;
