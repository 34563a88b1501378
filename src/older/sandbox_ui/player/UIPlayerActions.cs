/*
 * Init binds the entity in reach and lights the open button if anything can be done with it. The
 * panels are filled from that entity only when a button opens them, and each opening goes through
 * ClosePanels first, so at most one of the two is showing. The main panel offers grabbing,
 * controlling and driving as far as the entity allows them, and leads on to a second panel with a
 * button for each of the entity's own actions.
 */
using Game.InteractiveSystem;

/// <summary>What can be done with the entity in reach: a panel of the main actions, and behind it one of the entity's own.</summary>
public sealed class UIPlayerActions : Component, IActivatiable, IDisposable
{
    [Authored] internal SceneObject _mainActionsRoot = null!;
    [Authored] internal SceneObject _additionalActionsRoot = null!;
    [Authored] internal UIHighlightedButton _openActionsPanelButton = null!;
    [Authored] internal UIHighlightedButton _closeActionsPanelButton = null!;
    [Authored] internal UIHighlightedButton _openAdditionalActionsButton = null!;
    [Authored] internal UIHighlightedButton _closeAdditionalActionsButton = null!;

    // These three imitate the controls of their actions, so they are only shown and hidden here.
    [Authored] internal UIHighlightedButton _grabButton = null!;
    [Authored] internal UIHighlightedButton _controllButton = null!;
    [Authored] internal UIHighlightedButton _driveButton = null!;

    private readonly MadeButtons<UIActionButton> _uiAdditionalActionButtons = new();
    private Game.Older.UIFactory _uiFactory = null!;
    private IInteractable? _bindedInteractable;

    public bool IsActive { get; private set; }

    public static bool CanInteractWith(IInteractable? interactable) =>
        interactable is not null
        && (CanGrab(interactable) || CanControl(interactable) || CanDrive(interactable) || interactable.InteractiveActions.Count > 0);

    public void Construct(Game.Older.UIFactory uiFactory) => _uiFactory = uiFactory;

    public void Init(IInteractable? interactable)
    {
        _bindedInteractable = interactable;
        _openActionsPanelButton.SetHighlighted(CanInteractWith(interactable));
    }

    /// <summary>
    /// Forgets the entity, so a later press opens nothing until the next Init. Deactivate, in
    /// contrast, keeps it bound.
    /// </summary>
    public void Dispose()
    {
        _bindedInteractable = null;
        ClosePanels();
    }

    public void Activate()
    {
        IsActive = true;
        _openActionsPanelButton.Activate();
    }

    public void Deactivate()
    {
        IsActive = false;
        _openActionsPanelButton.Deactivate();
        ClosePanels();
    }

    protected override void WhenCreated()
    {
        _openActionsPanelButton.ButtonClicked += OpenOrClose;
        _closeActionsPanelButton.ButtonClicked += Close;
        _openAdditionalActionsButton.ButtonClicked += OpenOwnActions;
        // Closing the entity's own actions leads back to the main panel, not out of both.
        _closeAdditionalActionsButton.ButtonClicked += OpenMainActionsPanel;
    }

    /// <summary>
    /// False for an entity that has no grabbable part, as well as for one that only a titan can
    /// grab.
    /// </summary>
    private static bool CanGrab(IInteractable entity) =>
        entity.GetInteractive<Game.InteractiveSystem.IGrabbable>() is { GrabbableParameters.OnlyTitanCanGrab: false };

    private static bool CanControl(IInteractable entity) => entity.HasInteractive<IMindController>();

    private static bool CanDrive(IInteractable entity) =>
        entity.HasInteractive<IVehicle>() || entity.HasInteractive<ITowerCrane>() || entity.HasInteractive<IChair>();

    private void OpenOrClose(UIButton button)
    {
        // Either panel counts as open, so a press while the entity's own actions are showing
        // closes them and does not go back to the main panel.
        if (_mainActionsRoot.IsActive || _additionalActionsRoot.IsActive)
            ClosePanels();
        else
            OpenMainActionsPanel(button);
    }

    private void Close(UIButton button) => ClosePanels();

    private void OpenMainActionsPanel(UIButton button)
    {
        ClosePanels();
        // Checked again at the press, because the entity may have been unbound, or its options may
        // have changed, since Init set the highlight.
        if (_bindedInteractable is not { } entity || !CanInteractWith(entity))
            return;

        _mainActionsRoot.SetActive(true);
        _grabButton.SetActive(CanGrab(entity));
        _controllButton.SetActive(CanControl(entity));
        _driveButton.SetActive(CanDrive(entity));
        _openAdditionalActionsButton.SetActive(entity.InteractiveActions.Count > 0);
    }

    private void OpenOwnActions(UIButton button)
    {
        ClosePanels();
        if (_bindedInteractable is not { } entity)
            return;

        _additionalActionsRoot.SetActive(true);
        // The panel is already showing while its buttons are made one after another. ClosePanels
        // has removed the former ones, so opening it twice for an entity with 3 actions gives 3
        // buttons, not 6.
        _uiAdditionalActionButtons
            .Add(entity.InteractiveActions, action => _uiFactory.CreateActionButton(action, _additionalActionsRoot.Transform))
            .Unawaited();
    }

    private void ClosePanels()
    {
        _mainActionsRoot.SetActive(false);
        _additionalActionsRoot.SetActive(false);
        _uiAdditionalActionButtons.Clear();
    }
}
