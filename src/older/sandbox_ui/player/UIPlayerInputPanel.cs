/*
 * Chooses, from a list of views, the one that can take the entity the player is bound to, and
 * reports what the nearest object allows. Show applies the present binding and subscribes to the
 * player; after that each change of binding runs Init again, which clears all views before it
 * searches. Hide takes the handlers off and clears the views. Construct has to come before Show,
 * because Player is null until then.
 */
using Game.InteractiveSystem;

/// <summary>Shows the one view that fits the entity that the player is bound to.</summary>
public sealed class UIPlayerInputPanel : UIPanel, IInitiable<IInteractable?>, IDisposable
{
    /// <summary>The first that fits is applied, so a special kind stands before the general one.</summary>
    [Authored] internal List<UIControllerView> _views = [];

    public event Action<IInteractable?>? DetectedInteractableChanged;

    public event Action<bool>? HasGrabbableToGrabStateChanged;

    public event Action<bool>? HasDriveableToDriveStateChanged;

    public event Action<bool>? HasControllableStateChanged;

    public SceneObject ChangeCameraViewButton { get; set; } = null!;

    public SceneObject MindControllButton { get; set; } = null!;

    public SceneObject StopMindControllButton { get; set; } = null!;

    public UIControllerView? CurrentView { get; private set; }

    public IPlayer Player { get; private set; } = null!;

    public void Construct(IPlayer player) => Player = player;

    public override void Show()
    {
        // A second Show would add both handlers again, so that each change ran them twice.
        if (IsShowed)
            return;

        // The event tells only of later changes, so the present binding is applied by hand.
        Init(Player.BindedInteractable);
        Player.BindedInteractableChanged += Init;
        Player.PlayerDetector.NearestObjectChanged += NearestInteractableChangedReact;
        base.Show();
    }

    public override void Hide()
    {
        Player.BindedInteractableChanged -= Init;
        Player.PlayerDetector.NearestObjectChanged -= NearestInteractableChangedReact;
        Dispose();
        base.Hide();
    }

    public void Init(IInteractable? initData)
    {
        // A view's own Init returns early while it is initialized, so without this a view that
        // fits both the old and the new entity would keep its old subscriptions.
        Dispose();
        if (initData is null)
            return;

        // TryTake also stores the capability in the view it succeeds on. If none fits, CurrentView
        // stays null and no controls show.
        CurrentView = _views.Find(view => view.TryTake(initData));
        CurrentView?.Init();
    }

    public void Dispose()
    {
        CurrentView = null;
        _views.ForEach(view => view.Dispose());
    }

    private void NearestInteractableChangedReact(IInteractable? nearest)
    {
        DetectedInteractableChanged?.Invoke(nearest);
        HasGrabbableToGrabStateChanged?.Invoke(nearest?.HasInteractive<Game.InteractiveSystem.IGrabbable>() ?? false);
        HasDriveableToDriveStateChanged?.Invoke(nearest?.HasInteractive<IVehicle>() ?? false);
        // With nothing near, the pattern fails on null and the answer is false.
        HasControllableStateChanged?.Invoke(
            nearest != Player.BindedInteractable && nearest?.GetInteractive<IHealth>() is { IsHealthEnded: false });
    }
}
