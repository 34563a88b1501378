/*
 * Drives the menus of a running game through clicks and its services, then checks what is on
 * screen or which scene was reached. Opening windows and changing scenes take several frames, so
 * the tests use `Finish`, `RunFrames`, `WaitFor` or `RunUntil` before they look. Some tests reach
 * into a window's fields to force timings that clicks would not give.
 */
namespace Tarnwick.Gameplay.Tests;

using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Windows;
using Tarnwick.Data;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;
using LocationsPage = global::UILocationsPanel;

public sealed class MenuWindowTests : IDisposable
{
    private readonly PlayedGame _game = PlayedGame.Start();

    public void Dispose() => _game.Dispose();

    private UIService Windows => _game.Service<UIService>();

    private string MapEditorId => _game.Service<StaticDataService>().GetSceneByTag(SceneTag.MapEditor)!.ID;

    /// <summary>
    /// Searches the scene anew at each read, so the list holds the cards present at that moment, in
    /// the order found, and shows doubles.
    /// </summary>
    private static List<string> ShownCards => [.. Scene.FindAll<UILocationButtonBase>().Select(card => card._locationName.Text)];

    [Fact]
    public void APageLeftAtOnceStaysHiddenAndIsNeverDoubled()
    {
        UISandboxSelectionWindow window = _game.Finish(Windows.OpenWindow<UISandboxSelectionWindow>())!;
        // Closes the window with no frame in between, so whatever its first page had begun is cut
        // short before the window is opened again.
        window.Close();
        _game.RunFrames(5);

        _game.Finish(Windows.OpenWindow<UISandboxSelectionWindow>());
        (Engine.UI.Toggle basic, UIPanel basicPage) = window._categoryToggles.ElementAt(1);
        // Both toggles are set within one frame, so the basic page is left before it has had a
        // frame to fill.
        basic.IsOn = true;
        window._startToggle.IsOn = true;
        _game.RunFrames(10);
        Assert.False(basicPage.IsShowed);
        Assert.Equal(ShownCards.Distinct(), ShownCards);

        _game.Click("Basic");
        // Compares the whole list in order, so a missing, doubled or misplaced card fails. The
        // cards show names in capitals.
        Assert.Equal(_game.Service<StaticDataService>().GetAllSandboxScenesData().Select(scene => scene.Name.ToUpper()), ShownCards);
    }

    [Fact]
    public void ACardThatCannotBeMadeIsSkippedAndTheRestAreListed()
    {
        _game.Service<FileManagementService>().CreateLocationSaveFile(
            new LocationSaveData { SaveName = "Arena", LocationResourceID = MapEditorId }, isMapEditor: true);
        // Takes away the asset behind the saved map's card, so making that card fails while the
        // others can still be made.
        Assets.ByAddress.Unregister(UIFactory.MapEditorLocationButtonAddress);
        // The error is announced before the click that leads to it.
        _game.ExpectError("Failed to list");

        _game.Click("PLAY");
        _game.WaitFor("AIRFIELD");
        // The failure must not leave the loading panel standing over the list.
        Assert.False(Scene.Find<LocationsPage>()!._loadingPanel.IsShowed);
    }

    [Fact]
    public void AnOwnMapIsPlayedFromItsCard()
    {
        _game.Service<FileManagementService>().CreateLocationSaveFile(
            new LocationSaveData { SaveName = "Arena", LocationResourceID = MapEditorId }, isMapEditor: true);
        string? handedOver = null;
        GameScenesService scenes = _game.Service<GameScenesService>();
        // Reads the save at the moment the scene change starts, so the assertion covers what was
        // handed over and not what is set later.
        scenes.SceneChangingStarted += () => handedOver = scenes.LocationSaveData?.SaveName;

        _game.Click("PLAY");
        _game.Click("My maps");
        _game.Click("ARENA");
        _game.RunUntil(() => _game.ActiveScene!.SceneTag == SceneTag.MapEditorPlaymode);
        Assert.Equal("Arena", handedOver);
    }

    [Fact]
    public void ALocationButtonOpensItsOwnSceneNotTheFirstOfItsTag()
    {
        _game.Finish(Windows.OpenWindow<UISceneSelectionWindow>());
        _game.Click("TOWN");
        _game.RunUntil(() => _game.ActiveScene!.SceneTag == SceneTag.Sandbox);
        // The tag alone would be satisfied by another sandbox scene; only the name shows that the
        // clicked one was opened.
        Assert.Equal("Town", _game.ActiveScene!.Name);
    }

    [Fact]
    public void TheEditorsButtonLeadsToAnEditor()
    {
        _game.Click("EDITORS");
        _game.Click("Craft editor");
        // The wait is itself the check: the test gets past it only once the craft editor is the
        // active scene.
        _game.RunUntil(() => _game.ActiveScene!.SceneTag == SceneTag.CraftEditor);
    }

    [Fact]
    public void AQuestionRunsItsActionOnlyOnYesAndOnlyAfterClosing()
    {
        List<bool> wasOpen = [];
        // Records whether the window is open when the action runs. A single false in the list
        // therefore shows three things: "No" did not run it, "Yes" ran it once, and the window had
        // closed by then.
        Action onYes = () => wasOpen.Add(Windows.GetWindow<UIBinaryOptionWindow>()!.IsOpen);
        foreach (string answer in (string[])["No", "Yes"])
        {
            _game.Finish(Windows.OpenWindow<UIBinaryOptionWindow>(onYes, "Really?"));
            _game.Click(answer);
        }

        Assert.Equal([false], wasOpen);

        _game.Finish(_game.Service<UIFactory>().CreateMessageWindow("It failed."));
        _game.Click("OK");
        Assert.False(_game.Sees("It failed."));
    }

    [Fact]
    public void ACopiedTabSwitcherShowsOneTabAndStartsOverWhenEnabled()
    {
        // The clicks go to an instance of the template, so the switcher's references have to lead
        // to the copied buttons and pages, not to the template's.
        SceneObject template = Template.Build(() =>
        {
            Node<Canvas> screen = Ui.Screen("Tabs");
            UISettingsPanelSwitcher.UISettingsPanel Tab(string name, Spot spot)
            {
                Node page = Ui.Text($"{name} page").At(Spot.Center);
                screen.Holding(page, Ui.Button(name).At(spot).With(new UIHighlightedButton(), out UIHighlightedButton button));
                return new() { _panelButton = button, _panelObjects = [page] };
            }

            return screen.With(new UISettingsPanelSwitcher { _UISettingsPanels = [Tab("First", Spot.Top), Tab("Second", Spot.Right)] });
        });
        SceneObject tabs = template.Instantiate();
        _game.Click("Second");
        Assert.Equal((false, true), (_game.Sees("First page"), _game.Sees("Second page")));

        // Switching off and on must bring back the first tab, although the second was the last one
        // chosen.
        tabs.SetActive(false);
        tabs.SetActive(true);
        Assert.Equal((true, false), (_game.Sees("First page"), _game.Sees("Second page")));
    }
}
