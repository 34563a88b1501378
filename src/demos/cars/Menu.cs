namespace Kestrow;

using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;

/// <summary>A button of the kit's menu, and the address of the scene that it opens.</summary>
public sealed record ButtonScene(Button Btn, SceneField Scene);

/// <summary>The kit's menu: its scenes and, where the screen can be split, who gets which pad.</summary>
public sealed class Menu : Component
{
    private const string FirstPadKey = "GamePadP1";
    private const string SecondPadKey = "GamePadP2";

    public List<ButtonScene> ButtonScenes = [];

    /// <summary>Whether it starts hidden, to be called up with Esc.</summary>
    public bool CanHideMainMenu;

    public SceneObject MainParent = null!;
    public SceneObject SplitScreenParent = null!;
    public SceneObject? HelpTextGO;
    public Dropdown GamepadPlayer1 = null!;
    public Dropdown GamepadPlayer2 = null!;

    /// <summary>What becomes of the cursor while the menu is hidden.</summary>
    public CursorLock CursorMode;

    public enum CursorLock { Free, Captured }

    /// <summary>Fills both lists with the pads that are plugged in, and restores the last choices.</summary>
    internal void OfferGamepads()
    {
        Offer(GamepadPlayer1, GamepadPlayer2, FirstPadKey, static pad => CarControllerInput.GamepadP1no = pad);
        Offer(GamepadPlayer2, GamepadPlayer1, SecondPadKey, static pad => CarControllerInput.GamepadP2no = pad);
    }

    protected override void WhenCreated()
    {
        Show(!CanHideMainMenu);
        foreach ((Button button, SceneField scene) in ButtonScenes)
            button.Clicked += () => SceneDirector.LoadAsync(scene).Unawaited();

        if (GameSettings.IsMobilePlatform)
            HelpTextGO?.SetActive(false);
    }

    protected override void WhenStarted()
    {
        SplitScreenParent.SetActive(InputHelper.InputSupportSplitScreen && SoundHelper.SoundSupportSplitScreen);
        if (SplitScreenParent.IsActive)
            OfferGamepads();
    }

    protected override void EachFrame()
    {
        if (CanHideMainMenu && InputHelper.EscapeWasPresed)
            Show(!MainParent.IsActive);
    }

    private static void Offer(Dropdown list, Dropdown rival, string key, Action<int> assign)
    {
        list.SetOptions(["None", .. InputHelper.GetGamepadNames()]);
        list.ValueChanged += pad =>
        {
            Preferences.SetInt(key, pad);
            assign(pad);
            if (rival.Value == pad)
                rival.Value = 0;
        };

        int stored = Preferences.GetInt(key);
        list.Value = stored < list.Options.Count ? stored : 0;
    }

    private void Show(bool isShown)
    {
        MainParent.SetActive(isShown);
        Cursor.IsCaptureWanted = !isShown && CursorMode == CursorLock.Captured && !GameSettings.IsMobilePlatform;
    }
}
