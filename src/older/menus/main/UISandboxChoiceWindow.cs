using CodeBase.Infrastructure.Services;

/// <summary>Leads to the older sandboxes. For one that has saves, it first asks whether to go on from them.</summary>
public sealed class UISandboxChoiceWindow : LocationWindow
{
    [Authored] internal Dictionary<UIButton, string> _locationIDs = [];
    [Authored] internal UIButton _sharedMapsButton = null!;

    private IFileManagementService _files = null!;

    public void Construct(IFileManagementService fileManagementService) => _files = fileManagementService;

    protected override void WhenOpening(object?[] parameters)
    {
        foreach ((UIButton card, string id) in _locationIDs)
            OnClick(card, () => Enter(id).Unawaited());

        OnClick(_sharedMapsButton, () => Windows.OpenWindow<UIWorkshopWindowOld>().Unawaited());
    }

    private Task Enter(string id) => _files.GetLocationSaveFiles(id).Count > 0
        ? Windows.OpenWindow<UISandboxLoadFromSaveWindow>(id)
        : LeaveBehindLoadingScreen(() => Locations.LoadSandboxLocationByID(id));
}
