/*
 * Connects on-screen buttons to the commands of the car, the player and the game, and keeps one
 * steering layout active. WhenCreated binds the layouts to the car's input on a mobile platform
 * and hides the whole object elsewhere. WhenStarted restores the saved layout and hooks the
 * buttons, and EachFrame shows the exit button while the player can get out.
 */
namespace Kestrow.UI;

using Tarnwick.Engine.UI;

/// <summary>The on-screen controls of a car: one layout at a time, and a button for each command. Any button may be left out.</summary>
public sealed class MobileUI : Component
{
    private const string LayoutKey = "MobileControlsIndex";

    public CarControllerInput UserInput = null!;
    public PlayerController? PlayerController;
    public Label? CurrentControlText;
    public List<BaseControls> AllControls = [];

    public Button? NextGearBtn, PrevGearBtn, ConnectTrailerBtn, ResetCarBtn, RestoreCarBtn, ChangeViewBtn;
    public Button? SwitchLightsBtn, SwitchLeftTurnSignalBtn, SwitchRightTurnSignalBtn, SwitchAlarmBtn;
    public Button? RestartSceneBtn, SetNextCarBtn, ExitFromCar, SelectNextControl;

    public int SelectedIndex { get; private set; }

    public void SelectControl(int index)
    {
        // Goes through the whole list, so the layout left behind is switched off too. An index
        // outside the list hides them all and empties the label.
        foreach ((int place, BaseControls layout) in AllControls.Index())
            layout.SceneObject.SetActive(place == index);

        CurrentControlText?.Text = AllControls.ElementAtOrDefault(index)?.SceneObject.Name ?? "";
    }

    public void OnSelectNextControl()
    {
        // Wraps round: of three layouts, 2 is followed by 0. The list must not be empty, as the
        // remainder by zero throws.
        SelectedIndex = (SelectedIndex + 1) % AllControls.Count;
        Preferences.SetInt(LayoutKey, SelectedIndex);
        SelectControl(SelectedIndex);
    }

    protected override void WhenCreated()
    {
        // Init adds handlers to the button events, so it must run once for each layout; a second
        // call would send every command twice.
        if (GameSettings.IsMobilePlatform)
            AllControls.ForEach(layout => layout.Init(UserInput));
        else
            SceneObject.SetActive(false);
    }

    protected override void WhenStarted()
    {
        PlayerController ??= GetInParents<PlayerController>();
        SelectedIndex = Preferences.GetIndex(LayoutKey, AllControls.Count);
        SelectControl(SelectedIndex);

        SelectNextControl?.Clicked += OnSelectNextControl;
        NextGearBtn?.Clicked += UserInput.NextGear;
        PrevGearBtn?.Clicked += UserInput.PrevGear;
        SwitchLightsBtn?.Clicked += UserInput.SwitchLights;
        SwitchLeftTurnSignalBtn?.Clicked += UserInput.SwitchLeftTurnSignal;
        SwitchRightTurnSignalBtn?.Clicked += UserInput.SwitchRightTurnSignal;
        SwitchAlarmBtn?.Clicked += UserInput.SwitchAlarm;
        ConnectTrailerBtn?.Clicked += UserInput.ConnectTrailer;
        ResetCarBtn?.Clicked += UserInput.ResetCar;
        ChangeViewBtn?.Clicked += UserInput.ChangeView;
        RestoreCarBtn?.Clicked += UserInput.RestoreCar;
        // The controller is looked up at the click, so a scene without one ignores the button.
        RestartSceneBtn?.Clicked += static () => GameController.Instance?.RestartScene();
        SetNextCarBtn?.Clicked += static () => GameController.Instance?.SetNextCar();
        ExitFromCar?.Clicked += () => PlayerController?.ExitFromCar();
    }

    // A walker who reaches for a car and misses makes the player before there is anything to get out of.
    protected override void EachFrame() => ExitFromCar?.SceneObject.SetActive(PlayerController is { CanExitFromCar: true });
}
