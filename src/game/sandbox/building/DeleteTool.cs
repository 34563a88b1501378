/*
 * Casts a ray from the view after updates while active, up to _distance and only against
 * _buildingsMask, and passes the building part that owns the hit to the highlight. The highlight
 * doubles as the selection: the delete key acts on the part it holds at that moment. Construct
 * must come first, since the key is read through the input service.
 */
namespace CodeBase.Gameplay.Sandbox;

using CodeBase.Gameplay.Entities.Building;
using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Rendering;

/// <summary>Highlights the building part in the middle of the view, and destroys it on request.</summary>
public sealed class DeleteTool : Component, ISandboxBuilderTool
{
    [Authored] internal LayerMask _buildingsMask;
    [Authored] internal float _distance;
    [Authored] internal Material _deleteMaterial = null!;

    /// <summary>Called with the place, for the sights and sounds.</summary>
    [Authored] internal Callback<Vector3> _deleted = new();

    private readonly EntityHighlight _highlight = new();
    private InputService _inputService = null!;
    private UnsavedWork _unsavedWork = null!;

    public bool IsActive { get; private set; }

    private InputAction Delete => _inputService.InputData.Sandbox.Delete;

    public void Construct(InputService inputService, GameScenesService scenes) =>
        (_inputService, _unsavedWork) = (inputService, scenes.UnsavedWork);

    public void Activate()
    {
        // A second activation would subscribe the handler twice, and one key press would then run
        // it twice.
        if (IsActive)
            return;

        Delete.Started += DeleteOnStarted;
        IsActive = true;
    }

    public void Deactivate()
    {
        Delete.Started -= DeleteOnStarted;
        _highlight.Clear();
        IsActive = false;
    }

    protected override void AfterUpdates()
    {
        if (IsActive)
            _highlight.MoveTo(ViewRay.Hit(_distance, _buildingsMask).Owner<BuildingPart>(), _deleteMaterial);
    }

    protected override void WhenDestroyed() => Delete.Started -= DeleteOnStarted;

    private void DeleteOnStarted(ActionContext context)
    {
        if (_highlight.Entity is not { } part)
            return;

        // The pattern above keeps the part in a local, so clearing the highlight first does not
        // lose it.
        _highlight.Clear();
        part.DestroySelf(0f);
        _unsavedWork.NoteChange();
        _deleted.Invoke(part.Root.Position);
    }
}
