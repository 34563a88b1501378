namespace CodeBase.Gameplay.Sandbox;

using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.Input;

/// <summary>
/// Switches between building and deleting. Its panel drives it through <see cref="ActivateBuilding"/> and
/// <see cref="DeactivateBuilding"/>; the pair that all tools share only flips <see cref="SandboxTool.IsActive"/>.
/// </summary>
public sealed class SandboxBuilderTool : SandboxTool
{
    [Authored] internal List<ISandboxBuilderTool> _tools = [];

    private InputService _inputService = null!;

    /// <summary>Raised when a key selects the build tool, before it is switched on.</summary>
    public event Action? OnBuilderToolSelected;

    /// <summary>Raised when a key selects the delete tool, before it is switched on.</summary>
    public event Action? OnDestroyToolSelected;

    public void Construct(InputService inputService) => _inputService = inputService;

    public T? GetToolByType<T>() where T : class, ISandboxBuilderTool => _tools.OfType<T>().FirstOrDefault();

    /// <summary>Switches the first sub-tool on, and listens for the keys that select one.</summary>
    public void ActivateBuilding()
    {
        Unsubscribe();
        _inputService.InputData.Sandbox.SelectBuildTool.Started += SelectBuildToolOnStarted;
        _inputService.InputData.Sandbox.SelectDestroyBuildTool.Started += SelectDestroyBuildToolOnStarted;
        ActivateToolByType(_tools[0].GetType());
    }

    public void DeactivateBuilding()
    {
        Unsubscribe();
        _tools.ForEach(tool => tool.Deactivate());
    }

    /// <summary>Switches on the sub-tool of exactly that type, and off every other.</summary>
    public void ActivateToolByType(Type type)
    {
        foreach (ISandboxBuilderTool tool in _tools)
        {
            if (tool.GetType() == type)
                tool.Activate();
            else
                tool.Deactivate();
        }
    }

    protected override void WhenDestroyed() => Unsubscribe();

    private void Unsubscribe()
    {
        _inputService.InputData.Sandbox.SelectBuildTool.Started -= SelectBuildToolOnStarted;
        _inputService.InputData.Sandbox.SelectDestroyBuildTool.Started -= SelectDestroyBuildToolOnStarted;
    }

    private void SelectBuildToolOnStarted(ActionContext context)
    {
        OnBuilderToolSelected?.Invoke();
        ActivateToolByType(typeof(BuildTool));
    }

    private void SelectDestroyBuildToolOnStarted(ActionContext context)
    {
        OnDestroyToolSelected?.Invoke();
        ActivateToolByType(typeof(DeleteTool));
    }
}
