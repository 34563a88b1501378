/*
 * Binds the player either to the free camera's body or to a character, and drives the list of
 * tools. The mode is not stored: IsFlying reads it from the player's current binding. Construct
 * must run before the component is enabled, because WhenEnabled already uses the services that it
 * sets.
 */
namespace Game.Older;

using CodeBase.Gameplay.Sandbox;
using Game.InteractiveSystem;

/// <summary>Switches the older player between its character and a free camera, and keeps at most one of its tools on.</summary>
public sealed class Sandbox : Component
{
    public const string TemplatePath = "SandboxController";

    [Authored] internal InteractableObject _sandboxCamera = null!;
    [Authored] internal List<SandboxTool> _sandboxTools = [];
    [Authored] internal Vector3 _activatePositionOffset;

    private IPlayer _player = null!;
    private IAnalyticsService _analyticsService = null!;
    private LocationsService _locationsService = null!;

    /// <summary>The body of the free camera.</summary>
    public IInteractable SandboxInteractable => _sandboxCamera;

    public bool IsFlying => ReferenceEquals(_player.BindedInteractable, _sandboxCamera);

    public void Construct(IPlayer player, IAnalyticsService analyticsService, LocationsService locationsService) =>
        (_player, _analyticsService, _locationsService) = (player, analyticsService, locationsService);

    public void ActivateSandboxMode()
    {
        if (IsFlying)
            return;

        // Taken before the binding changes, since afterwards BindedInteractable is the camera.
        // With no living body, the player's own root gives the start position.
        IInteractable? left = _player.BindedInteractable.IfAlive();
        left?.GetInteractive<IMoveable>()?.StopMoving();
        _player.BindInteractable(_sandboxCamera);
        _sandboxCamera.Root.Position = left is null ? _player.Root.Position + _activatePositionOffset : StartPositionBeside(left);
    }

    public void ActivateCharacterMode()
    {
        // Only a flying player is bound back, but the tools are switched off in either case.
        if (IsFlying)
            _player.BindInteractable(_player.WayBack);

        DeactivateTools();
    }

    /// <summary>Goes through the list in order, so a tool that drives others must be listed before them.</summary>
    public void ActivateSandboxTool(SandboxTool? sandboxTool)
    {
        foreach (SandboxTool tool in _sandboxTools)
        {
            // With null as the argument, the listed tools are all switched off.
            if (tool == sandboxTool)
                tool.Activate();
            else
                tool.Deactivate();
        }
    }

    public void DeactivateTools() => _sandboxTools.ForEach(tool => tool.Deactivate());

    public T? GetSandboxToolByType<T>() where T : SandboxTool => _sandboxTools.OfType<T>().FirstOrDefault();

    protected override void WhenEnabled() => _analyticsService.SendSandboxStartEvent(_locationsService.CurrentLocation?.SceneName ?? "");

    /// <summary>
    /// For an observable body the offset grows with its scale: at a WorldScale.X of 2, an offset of
    /// (0, 1, -3) becomes (0, 2, -6). For others it is added as it is.
    /// </summary>
    private Vector3 StartPositionBeside(IInteractable left) => left.GetInteractive<IObserveable>() is { } observed
        ? observed.TPPSetup.Root.Position + _activatePositionOffset * left.Root.WorldScale.X
        : left.Place.Position + _activatePositionOffset;
}
