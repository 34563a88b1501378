/*
 * Keeps one chosen building part and, while active, a ghost of it that Build turns into a real
 * entity. Construct must come first, since even unsubscribing reads the input service. Choosing a
 * part drops the old preview, creates a model through the factory, hands it to the ghost and poses
 * it with Place. Activate repeats that for a part chosen earlier.
 */
namespace CodeBase.Gameplay.Sandbox;

using CodeBase.Gameplay.Entities.Building;
using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Rendering;

/// <summary>Whether a previewed part could stand where it is.</summary>
public enum PlaceValidState { None, Valid, NotValid }

/// <summary>Previews the chosen building part where the camera looks, snapped to the parts that stand there, and builds it.</summary>
public sealed partial class BuildTool : Component, ISandboxBuilderTool
{
    private const float TurnDegrees = 90f;

    [Authored] internal InteractableObjectGhost _ghost = null!;
    [Authored] internal Material _validMaterial = null!;
    [Authored] internal Material _notValidMaterial = null!;

    /// <summary>Called with the place, for the sights and sounds.</summary>
    [Authored] internal Callback<Vector3> _built = new();

    private EntityFactory _entityFactory = null!;
    private InputService _inputService = null!;
    private UnsavedWork _unsavedWork = null!;
    private BuildEntity? _currentBuildEntity;
    /// <summary>
    /// The state last asked for since the preview was dropped; it lets repeated reports be ignored.
    /// </summary>
    private PlaceValidState _currentValidState;
    /// <summary>
    /// Angles in degrees, of which only Y changes, in quarter turns. It is not wrapped: five turns
    /// right give 450, which poses like 90.
    /// </summary>
    private Vector3 _rotateOffset;

    public bool IsActive { get; private set; }

    public void Construct(EntityFactory entityFactory, InputService inputService, GameScenesService scenes) =>
        (_entityFactory, _inputService, _unsavedWork) = (entityFactory, inputService, scenes.UnsavedWork);

    public void Activate()
    {
        // Removing the handlers first keeps a repeated Activate from hooking an action twice,
        // which would build two parts at one press.
        Unsubscribe();
        InputData.SandboxActions actions = _inputService.InputData.Sandbox;
        actions.Build.Started += BuildOnStarted;
        actions.RotateBuildingPreviewLeft.Started += RotateBuildingPreviewLeftOnStarted;
        actions.RotateBuildingPreviewRight.Started += RotateBuildingPreviewRightOnStarted;
        // Set before the call below, because InjectBuildEntity previews only while the tool is
        // active.
        IsActive = true;
        if (_currentBuildEntity is not null)
            InjectBuildEntity(_currentBuildEntity);
    }

    /// <summary>The chosen part and its turn are kept for next time.</summary>
    public void Deactivate()
    {
        Unsubscribe();
        DropPreview();
        IsActive = false;
    }

    /// <summary>Chooses the part to build. It is previewed while the tool is on.</summary>
    public void InjectBuildEntity(BuildEntity buildEntity)
    {
        // The old model goes first, as the ghost holds a single one and would lose track of it
        // when given another.
        DropPreview();
        _currentBuildEntity = buildEntity;
        if (IsActive)
            Preview(buildEntity).Unawaited();
    }

    public void Build()
    {
        // A part can be chosen while its model is still being created, and until the ghost has it
        // a press does nothing.
        if (_currentBuildEntity is null || _ghost.CurrentBuildingPart is null)
            return;

        // Creation is not awaited, so the change is noted and the callback invoked without waiting
        // for the entity.
        _entityFactory.CreateEntity(_currentBuildEntity, _ghost.Transform.Position, _ghost.Transform.Rotation).Unawaited();
        _unsavedWork.NoteChange();
        _built.Invoke(_ghost.Transform.Position);
    }

    /// <summary>Recolours the preview. Building is never refused.</summary>
    public void UpdateValidState(PlaceValidState state)
    {
        // ApplyMaterial rebuilds all the copies, so an unchanged state stops here.
        if (state == _currentValidState)
            return;

        _currentValidState = state;
        // None is only recorded, and the preview keeps the material it has.
        if (state != PlaceValidState.None && _ghost.CurrentBuildingPart is not null)
            _ghost.ApplyMaterial(state == PlaceValidState.Valid ? _validMaterial : _notValidMaterial);
    }

    /// <summary>
    /// The input actions belong to the service, so handlers left on them could still call a
    /// destroyed tool.
    /// </summary>
    protected override void WhenDestroyed() => Unsubscribe();

    private async Task Preview(BuildEntity buildEntity)
    {
        var part = (BuildingPart)(await _entityFactory.CreateEntity(buildEntity, Vector3.Zero, Quaternion.Identity))!;
        // The ghost shows copies of this part's visuals, so the part itself serves only as their
        // model.
        part.Deactivate();
        _ghost.InjectInteractable(part);
        // Posed at once, so that the new preview does not wait at the ghost's earlier place for
        // the next AfterUpdates.
        Place(part);
    }

    private void DropPreview()
    {
        // The next preview starts in the ghost's default material, so even the same state as
        // before must count as a change and recolour it.
        _currentValidState = PlaceValidState.None;
        _ghost.DestroyGhost();
        _ghost.Refresh();
    }

    private void Unsubscribe()
    {
        InputData.SandboxActions actions = _inputService.InputData.Sandbox;
        actions.Build.Started -= BuildOnStarted;
        actions.RotateBuildingPreviewLeft.Started -= RotateBuildingPreviewLeftOnStarted;
        actions.RotateBuildingPreviewRight.Started -= RotateBuildingPreviewRightOnStarted;
    }

    private void BuildOnStarted(ActionContext context) => Build();

    private void RotateBuildingPreviewLeftOnStarted(ActionContext context) => _rotateOffset.Y -= TurnDegrees;

    private void RotateBuildingPreviewRightOnStarted(ActionContext context) => _rotateOffset.Y += TurnDegrees;
}
