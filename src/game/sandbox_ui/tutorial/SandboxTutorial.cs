namespace CodeBase.Infrastructure.Services;

/// <summary>Keeps hints on the HUD for the tools that the player has not tried yet.</summary>
public sealed class SandboxTutorial : Component
{
    [Authored] internal List<SandboxTutorialPart> _sandboxTutorialParts = [];

    private PersistentDataService _persistanceDataService = null!;

    public void Construct(PersistentDataService persistentDataService) => _persistanceDataService = persistentDataService;

    protected override void WhenEnabled() => _sandboxTutorialParts.ForEach(part => part.Enable(_persistanceDataService));

    protected override void WhenDisabled() => _sandboxTutorialParts.ForEach(part => part.Disable());
}
