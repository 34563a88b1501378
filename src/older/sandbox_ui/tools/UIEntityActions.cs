/*
 * Follows the move tool's aim and offers the named actions of its target as buttons. When the aim
 * changes, the old panel closes, and a target with actions is bound and lights the open button; a
 * click on that button then makes one button for each action. The bound entity links these steps
 * and is dropped whenever the panel closes. Construct must run before the component is enabled,
 * since enabling subscribes to the tool.
 */
using Game.InteractiveSystem;
using Game.Older;

/// <summary>Offers the named actions of the entity that the move tool is aimed at.</summary>
public sealed class UIEntityActions : Component, IActivatiable
{
    [Authored] internal SceneObject _actionsRoot = null!;
    [Authored] internal UIHighlightedButton _openActionsPanelButton = null!;
    [Authored] internal UIHighlightedButton _closeActionsPanelButton = null!;

    private readonly MadeButtons<UIActionButton> _uiAdditionalActionButtons = new();
    private UIFactory _uiFactory = null!;
    private MoveTool _moveTool = null!;
    private IInteractable? _bindedInteractable;

    public bool IsActive { get; private set; }

    /// <summary>
    /// One of the listed abilities or a single named action is enough; null gives false.
    /// </summary>
    public static bool CanInteractWith(IInteractable? interactable) =>
        interactable is not null
        && (interactable.HasInteractive<Game.InteractiveSystem.IGrabbable>() || interactable.HasInteractive<IVehicle>()
            || interactable.HasInteractive<IMindController>() || interactable.InteractiveActions.Count > 0);

    public void Construct(UIFactory uiFactory, Sandbox sandbox) =>
        (_uiFactory, _moveTool) = (uiFactory, sandbox.GetSandboxToolByType<MoveTool>()!);

    /// <summary>
    /// Sets the flag and the open button only. Listening to the tool follows the component being
    /// enabled, not this call.
    /// </summary>
    public void Activate()
    {
        IsActive = true;
        _openActionsPanelButton.Activate();
    }

    public void Deactivate()
    {
        IsActive = false;
        CloseActionsPanel();
        _openActionsPanelButton.Deactivate();
    }

    protected override void WhenEnabled()
    {
        _openActionsPanelButton.ButtonClicked += OpenActionsPanelButtonClicked;
        _closeActionsPanelButton.ButtonClicked += CloseActionsPanelButtonClicked;
        _moveTool.HasObjectToCatchStateChanged += HasObjectToCatchStateChanged;
    }

    protected override void WhenDisabled()
    {
        _openActionsPanelButton.ButtonClicked -= OpenActionsPanelButtonClicked;
        _closeActionsPanelButton.ButtonClicked -= CloseActionsPanelButtonClicked;
        _moveTool.HasObjectToCatchStateChanged -= HasObjectToCatchStateChanged;
    }

    // The panel closes first, so that it never lists the actions of the entity that was aimed at before.
    private void HasObjectToCatchStateChanged(bool hasObject)
    {
        CloseActionsPanel();
        // The pattern refuses both null and an entity with zero actions, so a lit button promises
        // a list that is not empty.
        if (!hasObject || _moveTool.LastCatchedInteractive is not { InteractiveActions.Count: > 0 } entity)
            return;

        _bindedInteractable = entity;
        _openActionsPanelButton.Highlight();
    }

    private void OpenActionsPanelButtonClicked(UIButton button)
    {
        // The entity may have been destroyed between the aim and the click, and the click then
        // does nothing.
        if (_bindedInteractable.IfAlive() is not { } entity)
            return;

        ShowPanel(true);
        // Not awaited, so the panel is already open while its buttons are still being made.
        _uiAdditionalActionButtons.Add(entity.InteractiveActions, action => _uiFactory.CreateActionButton(action, _actionsRoot.Transform))
            .Unawaited();
    }

    /// <summary>
    /// Goes through the aim handler instead of just closing, so that an entity still aimed at is
    /// bound again and the panel can be reopened without aiming anew.
    /// </summary>
    private void CloseActionsPanelButtonClicked(UIButton button) =>
        HasObjectToCatchStateChanged(_moveTool.LastCatchedInteractive is not null);

    private void CloseActionsPanel()
    {
        ShowPanel(false);
        _openActionsPanelButton.Unhighlight();
        _uiAdditionalActionButtons.Clear();
        _bindedInteractable = null;
    }

    private void ShowPanel(bool isShown)
    {
        _actionsRoot.SetActive(isShown);
        _openActionsPanelButton.SetActive(!isShown);
        _closeActionsPanelButton.SetActive(isShown);
    }
}
