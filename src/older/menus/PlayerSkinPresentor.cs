/// <summary>Dresses a menu character in the skin that the player has selected.</summary>
public sealed class PlayerSkinPresentor : Component
{
    [Authored] internal Dictionary<SkinID, List<SceneObject>> playerSkins = [];

    private IPersistanceDataService _persistanceDataService = null!;
    /// <summary>
    /// The skin shown last, kept so that it can be hidden before the next one is shown.
    /// </summary>
    private SkinID _curentSkinID;

    public void Construct(IPersistanceDataService persistanceDataService) => _persistanceDataService = persistanceDataService;

    public void DisableSkin(SkinID id) => SetShown(id, false);

    public void ApplySkinByID(SkinID id)
    {
        SetShown(id, true);
        _curentSkinID = id;
    }

    protected override void WhenEnabled()
    {
        // Done at once, since a change made while this was disabled did not reach the handler.
        ShowSelectedSkin();
        _persistanceDataService.PersistanceDataChanged += ShowSelectedSkin;
    }

    protected override void WhenDisabled() => _persistanceDataService.PersistanceDataChanged -= ShowSelectedSkin;

    private void ShowSelectedSkin()
    {
        // Hiding comes first: if the selected skin is still the current one, the reverse order
        // would leave it hidden.
        DisableSkin(_curentSkinID);
        ApplySkinByID(_persistanceDataService.GetSelectedPlayerSkin());
    }

    /// <summary>
    /// An id without an entry is passed over silently.
    /// </summary>
    private void SetShown(SkinID id, bool isShown) => playerSkins.GetValueOrDefault(id)?.ForEach(part => part.SetActive(isShown));
}
