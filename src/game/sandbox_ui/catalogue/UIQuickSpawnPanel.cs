/*
 * Keeps a row of slots with a size limit and tracks the selected one. Pick reselects the slot an
 * item already has, or starts AddSlot, which awaits the factory, appends the slot, drops the
 * oldest one over the limit and selects the new one. Selections go through SetSelectedButton,
 * which hands the item to the one registered handler and, for manual clicks, raises
 * SelectedItemChanged. Construct must run before the panel is enabled, because WhenEnabled reads
 * the data service.
 */
namespace CodeBase.UI;

using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Engine.Input;

/// <summary>The row of the latest picks from a catalogue. Its selected slot is what the tool spawns.</summary>
public sealed class UIQuickSpawnPanel : Component
{
    [Authored] internal UIButton? _removeEntityFromPanelButton;
    [Authored] internal Transform _buttonsRoot = null!;
    [Authored] internal int _maxButtonsCount = 5;

    /// <summary>The row starts out with the first entry of this category.</summary>
    [Authored] internal ResourceTag _firstSlotTag = ResourceTag.Creature;

    /// <summary>Off where the digits mean something else.</summary>
    [Authored] internal bool _hasNumberKeys = true;

    private readonly List<UIQuickSpawnButton> _buttons = [];
    private UIFactory _uiFactory = null!;
    private StaticDataService _dataService = null!;
    private Action<IResource>? _resourceSelectedHandler;

    public event Action<IResource?>? SelectedItemChanged;

    /// <summary>Oldest first.</summary>
    public IReadOnlyList<UIQuickSpawnButton> Buttons => _buttons;

    public UIQuickSpawnButton? CurrentSelectedEntityButton { get; private set; }

    public void Construct(UIFactory uiFactory, StaticDataService dataService) => (_uiFactory, _dataService) = (uiFactory, dataService);

    /// <summary>Selects the item's slot, which is added first if there is none.</summary>
    public void Pick(IResource item)
    {
        if (GetButtonByResource(item) is { } slot)
            SetSelectedButton(slot, manualClick: true);
        else
            InjectEntityToButton(item);
    }

    /// <summary>Adds a slot and selects it, some frames later. Does nothing for an item that has one.</summary>
    public void InjectEntityToButton(IResource item)
    {
        if (GetButtonByResource(item) is null)
            AddSlot(item).Unawaited();
    }

    public void SetSelectedButton(UIQuickSpawnButton button, bool manualClick)
    {
        // The previous slot may just have been destroyed by the trimming in AddSlot, so it is
        // touched only if still alive.
        CurrentSelectedEntityButton.IfAlive()?.Unhighlight();
        CurrentSelectedEntityButton = button;
        button.ShowEntity();
        button.Highlight();

        HandOverSelection();
        if (manualClick)
            SelectedItemChanged?.Invoke(button.CurrentResourceEntity);
    }

    /// <summary>
    /// Replaces the single handler, and null detaches it. With applyToCurrentSelection the new
    /// handler gets the selected item at once, if there is one.
    /// </summary>
    public void SetResourceSelectedHandler(Action<IResource>? handler, bool applyToCurrentSelection)
    {
        _resourceSelectedHandler = handler;
        if (applyToCurrentSelection)
            HandOverSelection();
    }

    public UIQuickSpawnButton? GetButtonByResource(IResource item) => _buttons.Find(slot => item.Equals(slot.CurrentResourceEntity));

    protected override void WhenEnabled()
    {
        _removeEntityFromPanelButton?.SetActive(false);
        // This runs at each enabling, but a default entry is added only while no slot has been
        // selected and the category has entries.
        if (CurrentSelectedEntityButton is null && _dataService.GetEntitiesByTag(_firstSlotTag) is [var first, ..])
            InjectEntityToButton(first);
    }

    private async Task AddSlot(IResource item)
    {
        UIQuickSpawnButton slot = await _uiFactory.CreateQuickEntityButton(item, _buttonsRoot);
        // The row can change during the await. Two fast picks of one item both pass the check in
        // InjectEntityToButton, so the one that finishes second finds the item here and destroys
        // its own slot.
        if (GetButtonByResource(item) is not null)
        {
            slot.SceneObject.Destroy();
            return;
        }

        slot.ButtonClicked += SlotClicked;
        _buttons.Add(slot);
        // With a limit of 5, the sixth slot makes the count 6 and the one at index 0, the oldest,
        // goes.
        if (_buttons.Count > _maxButtonsCount)
        {
            _buttons[0].SceneObject.Destroy();
            _buttons.RemoveAt(0);
        }

        // A removal shifts the slots that remain, so the keys are dealt out again from the start:
        // index 0 gets Digit1, index 4 gets Digit5.
        for (int i = 0; _hasNumberKeys && i < _buttons.Count; i++)
            _buttons[i].SetKey(Key.Digit1 + i);

        SetSelectedButton(slot, manualClick: true);
    }

    private void HandOverSelection()
    {
        if (CurrentSelectedEntityButton?.CurrentResourceEntity is { } item)
            _resourceSelectedHandler?.Invoke(item);
    }

    private void SlotClicked(UIButton slot)
    {
        if (IsRunning)
            SetSelectedButton((UIQuickSpawnButton)slot, manualClick: true);
    }
}
