namespace Tarnwick.Providers.Mods.UI;

/// <summary>Covers the workshop while a sign-in is under way.</summary>
public sealed class ModWaitingPanel : ModPanel;
