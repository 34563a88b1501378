/*
 * Keeps a button for each listed item that the humanoid's sensor reports, in an ordered dictionary
 * whose order is the order on screen. Show subscribes to the sensor and adds what it already
 * holds; a button is made asynchronously and enters the list only if the item is still wanted by
 * then. In each frame the item nearest the view's direction may move to the first place, which
 * carries the key. Pressing a button hides the list and hands the item to the actions panel, and
 * losing that item brings the list back. Construct must come before Show, as the sensor is reached
 * through the humanoid.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.Player.Controllers;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;

/// <summary>The list of what lies within the humanoid's reach. Other people are listed only for a super-human.</summary>
public sealed class UIHumanoidControllerFoundedItemsWidget : UIPanel
{
    /// <summary>A margin, so that two things side by side do not keep changing places.</summary>
    private const float OvertakingDegrees = 15f;

    [Authored] internal Transform _buttonsRoot = null!;
    [Authored] internal UIHumanoidControllerActionsPanel _itemActionsPanel = null!;
    [Authored] internal UiGroup _canvasGroup = null!;

    /// <summary>
    /// Place 0 is the top entry. A key may be an object that has died since, so readers check
    /// IfAlive, and the next find or loss clears it out.
    /// </summary>
    private readonly OrderedDictionary<InteractableObject, UIItemPreviewButton> _previewButtons = [];
    private UIFactory _uiFactory = null!;
    private StaticDataService _staticDataService = null!;
    private Humanoid _humanoid = null!;

    /// <summary>Raised before anything is done with it.</summary>
    public event Action<InteractableObject>? EntryChosen;

    private InteractSensor Sensor => _humanoid.InteractSensor;

    public void Construct(UIFactory uiFactory, HumanoidController humanoidController, StaticDataService staticDataService) =>
        (_uiFactory, _humanoid, _staticDataService) = (uiFactory, humanoidController.Humanoid, staticDataService);

    public override void Show()
    {
        base.Show();
        Sensor.ObjectFound += Add;
        Sensor.ObjectLost += Remove;
        // Copied first, so that the sensor's collection may change while entries are added. An
        // item reported twice does no harm, as TryAdd refuses the second button.
        Sensor.InteractableObjects.ToList().ForEach(Add);
    }

    public override void Hide()
    {
        Sensor.ObjectFound -= Add;
        Sensor.ObjectLost -= Remove;
        RemoveWhere(_ => true);
        _itemActionsPanel.Hide();
        base.Hide();
    }

    public void ShowCanvasGroup() => _canvasGroup.SetShown(true);

    public void HideCanvasGroup() => _canvasGroup.SetShown(false);

    protected override void EachFrame()
    {
        PutFacedFirst();
        // Only vehicles are ever dimmed: when blocked, or when the humanoid cannot drive. A dead
        // humanoid gives null, which also fails the pattern and so dims.
        foreach ((InteractableObject item, UIItemPreviewButton button) in _previewButtons)
            button.SetDimmed(item is IDriveable vehicle && (vehicle.DrivingBlocked || _humanoid.IfAlive() is not { CanDrive: true }));
    }

    /// <summary>Moves what the player faces to the top, where the key is, unless the mouse may be on its way to an entry.</summary>
    private void PutFacedFirst()
    {
        if (_previewButtons.Count < 2 || !Cursor.IsCaptured)
            return;

        int best = 0;
        // The margin counts from the best so far, not from the first entry. With angles 40, 24 and
        // 10, place 1 wins because 24 is under 25, and place 2 then fails because 10 is not under
        // 9. With 40, 30 and 20, place 1 fails and place 2 wins.
        for (int place = 1; place < _previewButtons.Count; place++)
        {
            if (DegreesOffView(place) < DegreesOffView(best) - OvertakingDegrees)
                best = place;
        }

        if (best == 0)
            return;

        (InteractableObject item, UIItemPreviewButton button) = _previewButtons.GetAt(best);
        // Taking the entry out and putting it in at 0 keeps the others in order: A, B, C with C
        // faced becomes C, A, B.
        _previewButtons.RemoveAt(best);
        _previewButtons.Insert(0, item, button);
        Arrange();
    }

    /// <summary>
    /// Height is left out on both sides, so only the compass direction counts. A dead item gives
    /// infinity, which can never pass the margin test and which any living item beats.
    /// </summary>
    private float DegreesOffView(int place) => _previewButtons.GetAt(place).Key.IfAlive() is { } item
        ? Maths.Angle(ViewSteering.View.Forward.Horizontal, (item.Root.Position - Sensor.Transform.Position).Horizontal)
        : float.PositiveInfinity;

    private void Add(InteractableObject found)
    {
        RemoveWhere(item => !item.IsAlive());
        CreatePreviewButton(found).Unawaited();
    }

    private void Remove(InteractableObject? lost)
    {
        RemoveWhere(item => item == lost || !item.IsAlive());
        // Losing some other item must not disturb a choice in progress, so the actions panel stays
        // while its own item is still listed.
        if (_itemActionsPanel.InteractableObject is { } chosen && _previewButtons.ContainsKey(chosen))
            return;

        _itemActionsPanel.Hide();
        ShowCanvasGroup();
    }

    private async Task CreatePreviewButton(InteractableObject item)
    {
        // An item without a descriptor gets no entry, as the factory needs one to make the button.
        if ((item is Humanoid && !_humanoid.SuperHuman) || _staticDataService.GetEntityById(item.ResourceID) is not { } descriptor)
            return;

        UIItemPreviewButton button;
        try
        {
            button = await _uiFactory.CreateItemPreviewButton(item, descriptor, _buttonsRoot);
        }
        catch (OperationCanceledException)
        {
            return;
        }

        // While it was being made the HUD may have closed, or the item may have been lost, and perhaps found again.
        if (!IsShowed || !this.IsAlive() || !Sensor.InteractableObjects.Contains(item) || !_previewButtons.TryAdd(item, button))
        {
            // The button exists but never got into the list, so RemoveWhere would not find it
            // later and it has to be destroyed here. Taking off a handler that was never added
            // does nothing.
            Discard(button);
            return;
        }

        button.ButtonClicked += OfferActions;
        Arrange();
        PutFacedFirst();
        // While a choice is open the list stays hidden; the new entry is seen once the actions
        // panel closes.
        if (!_itemActionsPanel.IsShowed)
            ShowCanvasGroup();
    }

    private void RemoveWhere(Func<InteractableObject, bool> isGone)
    {
        // The copy is needed because the loop removes from the dictionary that the query reads.
        foreach (InteractableObject item in _previewButtons.Keys.Where(isGone).ToList())
        {
            _previewButtons.Remove(item, out UIItemPreviewButton? button);
            Discard(button!);
        }

        Arrange();
    }

    private void Discard(UIItemPreviewButton button)
    {
        button.ButtonClicked -= OfferActions;
        button.IfAlive()?.Deactivate();
        button.IfAlive()?.SceneObject.Destroy();
    }

    /// <summary>The list's key presses its first entry, so that one alone shows the key.</summary>
    private void Arrange()
    {
        foreach ((int place, UIItemPreviewButton button) in _previewButtons.Values.Index())
        {
            button.Transform.SiblingIndex = place;
            button.ShowKey(place == 0);
            button.Activate();
        }
    }

    private void OfferActions(UIButton button)
    {
        InteractableObject item = ((UIItemPreviewButton)button).InteractableObject;
        EntryChosen?.Invoke(item);
        HideCanvasGroup();
        // Shown before it is set up, because SetupItem may click a button that closes the panel
        // again. The other way round, the panel would be left open after its action was done.
        _itemActionsPanel.Show();
        _itemActionsPanel.SetupItem(item);
    }
}
