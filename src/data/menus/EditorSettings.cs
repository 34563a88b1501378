namespace Tarnwick.Data.Menus;

using Tarnwick.Data.Sound;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The settings window that the craft editor's own menu opens.</summary>
internal static class EditorSettings
{
    public static SceneObject Build()
    {
        var settings = new UIGameSettingsWindow();
        Node tabs = Ui.TabBar();

        Node Page(string name, UIPanel panel, params Node[] fields)
        {
            tabs.Holding(Ui.Tab(name).AsHighlighted(out UIHighlightedButton tab));
            settings._settingsPanels.Add(tab, panel);
            return Ui.Group(fields).AsPanel(panel);
        }

        var graphics = new UIGraphicsSettingsPanel();
        var player = new UIPlayerSettingsPanel();
        var gore = new UIGoreSettingsPanel();
        return Ui.Window("Settings", 600f, tabs,
                Page("Graphics", graphics,
                    Setting("Quality", graphics, static p => p.DecreaseQualityLevel(), static p => p.IncreaseQualityLevel(),
                        out graphics._qualityLevelText),
                    Setting("Frame rate", graphics, static p => p.DecreaseTargetFPS(), static p => p.IncreaseTargetFPS(),
                        out graphics._fpsCountText)),
                Page("Player", player,
                    Setting("Sensitivity", player, static p => p.DeacreaseSensitivity(), static p => p.IncreaseSensitivity(),
                        out player._cameraSensitivityText)),
                Page("Gore", gore,
                    Setting("Advanced gore", gore, static p => p.SwitchAdvancedGoreState(), static p => p.SwitchAdvancedGoreState(),
                        out gore._advancedGoreState)))
            .With(settings._panelSource = new SoundSource { Clip = InterfaceSounds.Tick, Spatial = 0f })
            .AsWindow(settings);
    }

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
