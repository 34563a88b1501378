/*
 * Keeps a short row of parts and hands the selected one to the spawn tool. A new part gets a slot
 * at the end, pushes out the oldest when the row is full, and becomes the selection. The tool
 * holds the row's contents: SaveToSpawnTool copies them there, and RestoreFromSpawnTool, started
 * on enabling, rebuilds the slots from them, or from the defaults when there are none. The builder
 * window watches RestoreIsInProgress to know when its loading panel may go.
 */
namespace CodeBase.UI.Crafts;

using CodeBase.Gameplay.Crafts;
using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Engine.Input;

/// <summary>The row of the parts picked last. Its selected slot is what the spawn tool places.</summary>
public sealed class UIVehicleBuildingQuickSpawnPanel : Component
{
    /// <summary>What the row starts with, from the selected slot backwards.</summary>
    public static readonly IReadOnlyList<string> DefaultIds =
    [
        "4979b99bd871997498fe98ffbc4bc1ff",
        "b52d81bcf3987ba4c94b74bb9e854072",
        "7c4f614e80d918c439e1ad18af53e967",
        "682a2235543df54418fc2fad4550e8ae",
    ];

    [Authored] internal Transform _buttonsRoot = null!;
    [Authored] internal int _maxButtonsCount = 5;

    private readonly List<UIQuickSpawnButton> _buttons = [];
    private UIFactory _uiFactory = null!;
    private StaticDataService _dataService = null!;
    private VehicleBuildingSpawnTool _spawnerTool = null!;

    public event Action<IResource>? SelectedItemChanged;

    public IReadOnlyList<UIQuickSpawnButton> Buttons => _buttons;

    public UIQuickSpawnButton? CurrentSelectedEntityButton { get; private set; }

    public bool RestoreIsInProgress { get; private set; }

    public void Construct(UIFactory uiFactory, VehicleBuildingGameplayController controller, StaticDataService dataService) =>
        (_uiFactory, _spawnerTool, _dataService) = (uiFactory, controller.GetToolByType<VehicleBuildingSpawnTool>()!, dataService);

    public UIQuickSpawnButton? GetButtonByResource(IResource? resource) => _buttons.Find(slot => slot.CurrentResourceEntity == resource);

    public async Task SetSelectedButton(UIQuickSpawnButton slot, bool notify)
    {
        // The old slot may be the one that was just pushed out of a full row, hence the check.
        CurrentSelectedEntityButton.IfAlive()?.Unhighlight();
        CurrentSelectedEntityButton = slot;
        slot.ShowEntity();
        slot.Highlight();

        IResource resource = slot.CurrentResourceEntity!;
        // Set before the await, so the tool already knows the choice while the entity is being
        // injected. Listeners hear of it only after that.
        _spawnerTool.SelectedQuickSpawnResource = resource;
        await _spawnerTool.InjectEntity(resource);
        if (notify)
            SelectedItemChanged?.Invoke(resource);
    }

    public void InjectEntityToButton(IResource resource, bool saveToTool) => InjectEntityToButtonAsync(resource, saveToTool).Unawaited();

    public async Task InjectEntityToButtonAsync(IResource resource, bool saveToTool)
    {
        // A part that has a slot is left as it is and is not selected; the catalogue does that
        // itself.
        if (GetButtonByResource(resource) is not null)
            return;

        UIQuickSpawnButton slot = await _uiFactory.CreateQuickEntityButton(resource, _buttonsRoot);
        slot.ButtonClicked += _ => SetSelectedButton(slot, notify: true).Unawaited();
        _buttons.Add(slot);
        // One slot is added per call, so removing one keeps the limit. With a limit of 5, the
        // sixth part pushes out slot 0.
        if (_buttons.Count > _maxButtonsCount)
        {
            _buttons[0].SceneObject.DestroyNow();
            _buttons.RemoveAt(0);
        }

        // Keys go by position and are dealt again after each change: slot 0 gets Digit1, slot 4
        // gets Digit5.
        for (int i = 0; i < _buttons.Count; i++)
            _buttons[i].SetKey(Key.Digit1 + i);

        await SetSelectedButton(slot, notify: false);
        if (saveToTool)
            SaveToSpawnTool();
    }

    /// <summary>
    /// Replaces the tool's list with this row, skipping slots without a resource. With no slot
    /// selected, the tool's selection becomes null.
    /// </summary>
    public void SaveToSpawnTool()
    {
        _spawnerTool.QuickSpawnResources.Clear();
        _spawnerTool.QuickSpawnResources.AddRange(_buttons.Select(slot => slot.CurrentResourceEntity).OfType<IResource>());
        _spawnerTool.SelectedQuickSpawnResource = CurrentSelectedEntityButton?.CurrentResourceEntity;
    }

    public async Task RestoreFromSpawnTool()
    {
        RestoreIsInProgress = true;
        try
        {
            // Read before the loop, because each injection selects its own slot and so overwrites
            // the tool's selection.
            IResource? selected = _spawnerTool.SelectedQuickSpawnResource;
            bool isFirstUse = _spawnerTool.QuickSpawnResources.Count == 0;
            // The loop walks a copy, as the tool's list can change during the awaits: on first use
            // each injected default is itself saved there.
            List<IResource> resources = isFirstUse ? [.. Defaults()] : [.. _spawnerTool.QuickSpawnResources];
            foreach (IResource resource in resources)
                await InjectEntityToButtonAsync(resource, saveToTool: isFirstUse);
            // Brings back the selection the loop has overwritten. When no slot matches, the part
            // injected last stays selected.
            if (GetButtonByResource(selected) is { } slot)
                await SetSelectedButton(slot, notify: false);
        }
        finally
        {
            RestoreIsInProgress = false;
        }
    }

    protected override void WhenEnabled()
    {
        // Enabling the row again during a restore must not start a second one over the same slots.
        if (!RestoreIsInProgress)
            RestoreFromSpawnTool().Unawaited();
    }

    /// <summary>
    /// Yields the defaults in reverse, because the part injected last ends up selected, and that
    /// should be the first id. Ids without an entity are dropped, while an entity with neither tag
    /// is logged and still yielded.
    /// </summary>
    private IEnumerable<ResourceEntity> Defaults()
    {
        // The look-up logs an id that is missing.
        foreach (ResourceEntity entity in DefaultIds.Reverse().Select(_dataService.GetEntityById).OfType<ResourceEntity>())
        {
            if (!entity.ResourceTags.Exists(tag => tag is ResourceTag.VehicleCraftModule or ResourceTag.VehicleCraftProp))
                Log.Error($"Default resource entity for quick spawn panel is not a vehicle craft module or prop! Name: {entity.Name}");

            yield return entity;
        }
    }
}
