/*
 * Init makes a card for each skin that is not hidden, marks the worn one and selects the first. A
 * press on a card only moves the selection; the apply button saves the selected skin and moves the
 * dot. Dispose unbinds the handlers, and the wardrobe window runs it on closing.
 */
using Game.Older;

/// <summary>The wardrobe's skins. Selecting one changes nothing until it is applied.</summary>
public sealed class UIWardrobeSkinsGrid : Component, IDisposable
{
    [Authored] internal Transform _buttonsRoot = null!;
    [Authored] internal UIButton _applyButton = null!;

    private readonly List<UIWardrobeCharacterSkinButton> _uiWardrobeCharacterSkinButtons = [];
    private IStaticDataService _staticDataService = null!;
    private IPersistanceDataService _persistanceDataService = null!;
    private UIFactory _uiFactory = null!;
    private UIWardrobeCharacterSkinButton? _curentSelectedButton;

    public void Construct(IStaticDataService staticDataService, IPersistanceDataService persistanceDataService, UIFactory uiFactory) =>
        (_staticDataService, _persistanceDataService, _uiFactory) = (staticDataService, persistanceDataService, uiFactory);

    public async Task Init()
    {
        // Read once, before the cards are made; later the dots follow ApplySelectedSkin instead of
        // the saved data.
        SkinID worn = _persistanceDataService.GetSelectedPlayerSkin();
        foreach (CharacterSkin skin in _staticDataService.GetAllCharacterSkins().Where(skin => skin.EntityStatus != EntityStatus.Hidden))
        {
            UIWardrobeCharacterSkinButton button = await _uiFactory.CreateWardroveCharacterSkinButton(skin, _buttonsRoot);
            button.ButtonClicked += SkinButtonClicked;
            button.Unhighlight();
            button.SetApplyedState(skin.SkinID == worn);
            _uiWardrobeCharacterSkinButtons.Add(button);
        }

        // This selects the first card, which need not be the worn one: highlight and dot are
        // independent. With no cards the selection stays null.
        if (_uiWardrobeCharacterSkinButtons is [var first, ..])
            SetCurrentSelectedButton(first);

        // Bound after the awaits, so nothing can be applied until the cards are complete.
        _applyButton.ButtonClicked += ApplyButtonClicked;
    }

    public void Dispose()
    {
        // The handlers go before the list is cleared, as the list is what leads to the cards.
        _uiWardrobeCharacterSkinButtons.ForEach(button => button.ButtonClicked -= SkinButtonClicked);
        _uiWardrobeCharacterSkinButtons.Clear();
        _applyButton.ButtonClicked -= ApplyButtonClicked;
    }

    /// <summary>
    /// The cast holds because Init binds this handler to skin cards only.
    /// </summary>
    private void SkinButtonClicked(UIButton button) => SetCurrentSelectedButton((UIWardrobeCharacterSkinButton)button);

    private void SetCurrentSelectedButton(UIWardrobeCharacterSkinButton button)
    {
        _curentSelectedButton?.Unhighlight();
        _curentSelectedButton = button;
        button.Highlight();
        if (button.SkinEntity.EntityStatus != EntityStatus.InDevelopment)
            _applyButton.SetActive(true);
    }

    private void ApplyButtonClicked(UIButton button) => ApplySelectedSkin();

    private void ApplySelectedSkin()
    {
        // There is no selection when no card was made.
        if (_curentSelectedButton is not { } selected)
            return;

        _persistanceDataService.SaveSelectedPlayerSkin(selected.SkinEntity.SkinID);
        // Each card is compared with the selected one, so the old dot goes out as the new one
        // lights up.
        _uiWardrobeCharacterSkinButtons.ForEach(button => button.SetApplyedState(button == selected));
    }
}
