/// <summary>Lets a developer clear all the preferences from a scene.</summary>
public sealed class PersistanceDataTest : Component
{
    private IPersistanceDataService _persistanceDataService = null!;

    public void Construct(IPersistanceDataService persistanceDataService) => _persistanceDataService = persistanceDataService;

    public void ClearAllData() => _persistanceDataService.ClearData();
}
