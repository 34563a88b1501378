/*
 * Builds the settings window from a list of pages, in a short version and in one with pages for
 * the player and gore. Graphics, Player and Gore each create a panel component and the rows that
 * control it, and return both with the name of the tab. Window turns every such page into a tab
 * and a hidden group, and registers the pair in _settingsPanels. Setting makes a single row, whose
 * arrows call methods of the panel.
 */
namespace Tarnwick.Data.Menus;

using Tarnwick.Data.Sound;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The settings window that the craft editor's own menu opens.</summary>
internal static class EditorSettings
{
    private const float TallestPage = 290f;

    public static SceneObject Build() => Window(Graphics());

    /// <summary>The older game's, where the camera's sensitivity and the gore have an effect.</summary>
    public static SceneObject BuildOlder() => Window(Graphics(), Player(), Gore());

    private static SceneObject Window(params (string Name, UIPanel Panel, Node[] Fields)[] pages)
    {
        var settings = new UIGameSettingsWindow();
        Node tabs = Ui.TabBar();
        // The spread runs the query at once, and only once. Left lazy, it would add the tabs and
        // panels whenever the sequence was read, and not before.
        IEnumerable<Node> groups = [.. pages.Select(page =>
        {
            tabs.Holding(Ui.Tab(page.Name).AsHighlighted(out UIHighlightedButton tab));
            settings._settingsPanels.Add(tab, page.Panel);
            return Ui.Group(page.Fields).AsPanel(page.Panel);
        })];
        // The sound source is stored in the settings and attached to the window in the same step,
        // so that the component holds the one that really plays.
        return Ui.Window("Settings", 600f, groups.Prepend(tabs)).Tall(TallestPage)
            .With(settings._panelSource = new SoundSource { Clip = InterfaceSounds.Tick, Spatial = 0f })
            .AsWindow(settings);
    }

    private static (string Name, UIPanel Panel, Node[] Fields) Graphics()
    {
        var panel = new UIGraphicsSettingsPanel();
        return ("Graphics", panel,
        [
            Setting("Quality", panel, static p => p.DecreaseQualityLevel(), static p => p.IncreaseQualityLevel(),
                out panel._qualityLevelText),
            Setting("Frame rate", panel, static p => p.DecreaseTargetFPS(), static p => p.IncreaseTargetFPS(),
                out panel._fpsCountText),
        ]);
    }

    private static (string Name, UIPanel Panel, Node[] Fields) Player()
    {
        var panel = new UIPlayerSettingsPanel();
        return ("Player", panel,
        [
            Setting("Sensitivity", panel, static p => p.DeacreaseSensitivity(), static p => p.IncreaseSensitivity(),
                out panel._cameraSensitivityText),
        ]);
    }

    private static (string Name, UIPanel Panel, Node[] Fields) Gore()
    {
        var panel = new UIGoreSettingsPanel();
        // The setting is only on or off, so both arrows call the same switch.
        return ("Gore", panel,
        [
            Setting("Advanced gore", panel, static p => p.SwitchAdvancedGoreState(), static p => p.SwitchAdvancedGoreState(),
                out panel._advancedGoreState),
        ]);
    }

    /// <summary>
    /// The panel is passed along with the click, which lets the callers use static lambdas that
    /// capture nothing. The out label is the stepper's own, and the panel writes the current value
    /// to it.
    /// </summary>
    private static Node Setting<TPanel>(string name, TPanel panel, Action<TPanel> lower, Action<TPanel> raise, out Label value)
        where TPanel : UIPanel
    {
        StepperNode stepper = Ui.Stepper();
        stepper.Previous.Named($"Lower {name}").OnClick(panel, lower);
        stepper.Next.Named($"Raise {name}").OnClick(panel, raise);
        value = stepper;
        return Ui.Field(name, stepper);
    }
}
