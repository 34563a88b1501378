/// <summary>Points at the way into the sandbox.</summary>
public sealed class UISandboxButtonTutorial() : ButtonTutorial("SANDBOX_TUTORIAL");
