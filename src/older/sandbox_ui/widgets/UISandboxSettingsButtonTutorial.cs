/// <summary>Points at the settings of a sandbox tool.</summary>
public sealed class UISandboxSettingsButtonTutorial() : ButtonTutorial("SANDBOX_SETTINGS_TUTORIAL");
