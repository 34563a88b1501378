namespace CodeBase.Gameplay.Crafts;

using CodeBase.Infrastructure.Services;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Rendering;

/// <summary>A tool of the craft builder. It hears input and looks along the view only while it is active.</summary>
public abstract class VehicleBuildingTool : Component, IActivatiable
{
    private readonly Subscriptions _subscriptions = new();
    private InputService _inputService = null!;
    private GameScenesService _gameScenesService = null!;

    public bool IsActive { get; private set; }

    protected InputData Input => _inputService.InputData;

    public void Construct(InputService inputService, GameScenesService gameScenesService) =>
        (_inputService, _gameScenesService) = (inputService, gameScenesService);

    public virtual void Activate()
    {
        _subscriptions.End();
        ListenToInput();
        IsActive = true;
    }

    public virtual void Deactivate()
    {
        _subscriptions.End();
        IsActive = false;
    }

    /// <summary>Replaces whatever highlight the entity has. No material takes it away.</summary>
    protected static void Highlight(InteractableObject? entity, Material? material)
    {
        InteractableObjectHighlighter.UnhighlightInteractableObject(entity);
        if (material is not null)
            InteractableObjectHighlighter.HighlightInteractableObject(entity, material);
    }

    /// <summary>The craft is no longer as it was saved or loaded.</summary>
    protected void NoteChange() => _gameScenesService.UnsavedWork.NoteChange();

    protected abstract void ListenToInput();

    /// <summary>Runs late in each frame while the tool is active.</summary>
    protected virtual void Aim()
    {
    }

    protected void OnPress(InputAction action, Action handler)
    {
        void Performed(ActionContext _) => handler();

        action.Performed += Performed;
        _subscriptions.Add(() => action.Performed -= Performed);
    }

    protected sealed override void AfterUpdates()
    {
        if (IsActive)
            Aim();
    }

    protected override void WhenDestroyed() => _subscriptions.End();
}
