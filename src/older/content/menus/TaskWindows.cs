namespace Tarnwick.Data.Older;

using Tarnwick.Data.Menus;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The list of tasks, and the roulette that rewards them.</summary>
internal static class TaskWindows
{
    private const float SweepSeconds = 0.7f;

    public static void Register()
    {
        OlderCatalogue.RegisterWindow<UITasksWindow>(Tasks);
        OlderCatalogue.RegisterWindow<UITasksRewardWindow>(Roulette);
        Assets.ByAddress.Register(nameof(UITaskButton), Line);
    }

    /// <summary>Makes any button the one that opens the list.</summary>
    public static ButtonNode Opens(ButtonNode button)
    {
        Node shine = Ui.Box(Color.Clear).Outlined(Theme.Accent, 2f).Fill();
        Node badge = Ui.Badge("!").At(Spot.TopLeft, -Theme.SmallGap);
        return button.Holding(shine, badge).AsButton(out UIButton press)
            .With(new UITasksButton { uiButton = press, _blick = shine, _completed = badge });
    }

    /// <summary>A slider that is only looked at.</summary>
    public static Node Meter(out Slider slider)
    {
        Node meter = Ui.Slider().As(out slider).Height(Theme.LargeGap).ClickThrough();
        slider.Handle!.SceneObject.SetActive(false);
        return meter;
    }

    private static SceneObject Tasks()
    {
        var preview = new UIRewardsPreviewPanel();
        ButtonNode progress = Ui.Button("Progress").Disabled().AsButton(out preview._notCompletedButton);
        preview._notCompletedText = progress.Caption;
        Node details = Ui.Group(
            Ui.Column(
                    Ui.Icon(null, 112f).Colored(Theme.Accent).As(out preview._taskPreview),
                    Ui.Paragraph().Centered().Width(250f).As(out preview._taskDescription))
                .Gap(Theme.HugeGap).Along(Align.Center).Across(Align.Center).Grow(),
            progress,
            Ui.Button("Spin for coins", Icons.Coin).Primary().AsButton(out preview._rouletteButton),
            Ui.Button("Just tick it off", Icons.Check).AsButton(out preview._takeRewardButton));

        return Ui.Window("Tasks", 900f,
                Ui.Row(Ui.List().As(out ScrollView list).Grow(), details.Width(300f).AsPanel(preview))
                    .Gap(Theme.HugeGap).Across(Align.Stretch).Grow())
            .Tall(580f).Above(MenuOrder.Window)
            .AsWindow(new UITasksWindow { _rewardsPreviewWindow = preview, _tasksButtonRoot = list.Content.Transform });
    }

    private static SceneObject Line()
    {
        ButtonNode line = Ui.ListItem();
        var task = new UITaskButton { _taskNameFields = [line.Caption] };
        Node working = Ui.Row(Meter(out task._taskProgressSlider).Width(170f), Ui.Icon(Icons.Clock).Colored(Theme.FaintText));
        Node done = Ui.Row(Meter(out task._taskProgressSlider2).Width(170f), Ui.Icon(Icons.Gift).Colored(Theme.Accent));
        Node ticked = Ui.Icon(Icons.Success).Colored(Theme.Success);
        Node back = Ui.Box(Theme.Success.WithAlpha(0.14f)).Fill();
        (task._inProgress, task._completed, task._rewarded, task._rewardedBack) = (working, done, ticked, back);
        return line.Holding(working, done, ticked, back).AsButton(task);
    }

    private static SceneObject Roulette()
    {
        var roulette = new UITasksRewardWindow { _rouletteSpeed = SweepSeconds };
        Node zones = Ui.Layer(
            Zone(0f, UITasksRewardWindow.BestUpTo, Theme.Success),
            Zone(UITasksRewardWindow.BestUpTo, UITasksRewardWindow.GoodUpTo, Theme.Accent),
            Zone(UITasksRewardWindow.GoodUpTo, 1f, Theme.Info));
        Node pointer = Ui.Slider().As(out roulette._slider).ClickThrough();
        roulette._slider.Filled!.SceneObject.SetActive(false);

        return Ui.Window("Catch the pointer", 520f,
                Ui.Row(Ui.Icon(Icons.Coin, Theme.LargeIconSize).Colored(Theme.Accent),
                    Ui.Title("").FontSize(Theme.DisplaySize).Width(110f).As(out roulette._rewardValue)).Along(Align.Center),
                Ui.Column(Ui.Column(zones.Height(Theme.ControlHeight)).Padding(Theme.SmallGap, 0f), pointer).Gap(0f),
                Ui.Actions(
                    Ui.Button("Take 40").AsButton(out roulette._takeUsualReward),
                    Ui.Button("Stop here", Icons.Advert).Primary().AsButton(out roulette._takeMultipliedReward)))
            .Above(MenuOrder.Window).AsWindow(roulette);
    }

    private static Node Zone(float from, float to, Color color) => Ui.Box(color, Theme.SmallRadius)
        .Holding(Ui.Text($"{UITasksRewardWindow.AmountAt((from + to) / 2f)}").Bold().Colored(Theme.OnAccent).At(Spot.Center))
        .Span(new Vector2(from, 0f), new Vector2(to, 1f), new Edges(1f, 0f));
}
