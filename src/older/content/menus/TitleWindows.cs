namespace Tarnwick.Data.Older;

using Game.InteractiveSystem.UI;
using Tarnwick.Data.Menus;
using Tarnwick.Data.Publisher;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The older title screen, and the windows that lead from it into the game.</summary>
internal static class TitleWindows
{
    private const float Margin = 48f;
    private const float ButtonWidth = 300f;
    private const float SideWidth = 300f;

    public static void Register()
    {
        OlderCatalogue.RegisterWindow<UIMainMenuWindowOld>(Title);
        OlderCatalogue.RegisterWindow<UIGameModeSelectionWindow>(Modes);
        OlderCatalogue.RegisterWindow<UISandboxChoiceWindow>(Sandboxes);
        OlderCatalogue.RegisterWindow<UITestingWindowOld>(Testing);
        OlderCatalogue.RegisterWindow<UIThanksForSupportDev>(() => OlderMenus
            .Notice("Thank you!", OlderMenus.Emblem(Icons.StarFilled, Theme.Accent),
                Ui.Paragraph("That keeps the crates coming.").Centered())
            .AsWindow(new UIThanksForSupportDev()));
    }

    private static SceneObject Title()
    {
        var menu = new UIMainMenuWindowOld();
        Node buttons = Ui.Column(
                MainMenu.PlayButton().AsHighlighted(out menu._playButton),
                MainMenu.Entry("BUILD", Icons.Wrench).AsHighlighted(out menu._buildButton),
                MainMenu.Entry("WARDROBE", Icons.Shirt).AsHighlighted(out menu._wardrobeButton),
                MainMenu.Entry("WORKSHOP", Icons.Globe).AsHighlighted(out menu._workshopButton),
                MainMenu.Entry("FILES", Icons.Folder).AsHighlighted(out menu._fileManagerButton),
                MainMenu.Entry("QUIT", Icons.Power).OnClick(menu, static own => own.QuitButtonClicked()))
            .Width(ButtonWidth);
        Node title = Ui.Column(Logo.Build(side: 60f, rest: 5f), MainMenu.Pill(Ui.Heading("The first edition"))).Across(Align.Start);

        Node shop = CoinWindows.Shop(out UIPanel coins);
        Node credits = Credits(menu).AsPanel(out UIPanel about);
        Node purse = Ui.Row(
            CoinWindows.PopUp(),
            TaskWindows.Opens(Ui.Button("Tasks", Icons.Flag).Glass()),
            CoinWindows.BalanceButton().OnClick(coins, Flip));
        Node corner = Ui.Row(
            Ui.IconButton(Icons.Trash, "Delete all progress").Danger().AsButton(out menu._deleteDataButton)
                .OnClick(menu, static own => own.DeleteDataButtonClicked()),
            Ui.IconButton(Icons.Bug, "Testing").Glass().AsButton(out menu._testingButton),
            Ui.IconButton(Icons.Sliders, "Developer").Glass().OpensDeveloperWindow(),
            Ui.IconButton(Icons.Info, "Credits").Glass().OnClick(about, Flip),
            Ui.IconButton(Icons.Settings, "Settings").Glass().AsHighlighted(out menu._settingsButton),
            MainMenu.Pill(Ui.Note().Colored(Theme.Text).As(out Label version))
                .AsPanel(menu._versionPanel = new UIMainMenuVersionPanel { _versionLabel = version }));

        return Ui.Screen("Main menu",
                title.At(Spot.TopLeft, Margin),
                buttons.At(Spot.BottomLeft, Margin),
                Ui.Column(purse.Along(Align.End), shop).Width(SideWidth).At(Spot.TopRight, Theme.HugeGap),
                Ui.Column(credits.Width(SideWidth), VotingWindows.Banner(out menu._votingBanner).Width(SideWidth), corner)
                    .Across(Align.End).At(Spot.BottomRight, Theme.HugeGap),
                Consent(out menu._consent))
            .With(new NeedsCursor())
            .With(menu);

        static void Flip(UIPanel panel) => panel.SetShown(!panel.IsShowed);
    }

    private static Node Credits(UIMainMenuWindowOld menu) => Ui.Panel(
        Ui.Heading("Made by the Tarnwick team"),
        Ui.Button("Support us", Icons.Advert).Small().OnClick(menu, static own => own.OnSupportDevButtonClicked()));

    private static Node Consent(out GDRP consent)
    {
        consent = new GDRP { privacyUrl = LegalPages.PrivacyPolicyAddress, termsUrl = LegalPages.TermsOfUseAddress };
        Node panel = Ui.Panel(
                Ui.Paragraph("By playing you agree to the terms of use and the privacy policy."),
                Ui.Actions(
                    Ui.Button("Terms").Small().OnClick(consent, static own => own.OpenTerms()),
                    Ui.Button("Privacy").Small().OnClick(consent, static own => own.OpenPrivacy()),
                    Ui.Button("Accept").Small().Primary().AsButton(out consent._acceptButton)))
            .Width(ButtonWidth).At(Spot.Bottom, Theme.HugeGap).Hidden();
        consent.panelGDPR = panel;
        return Ui.Layer(panel).Named("Consent").Fill().With(consent);
    }

    private static SceneObject Modes()
    {
        var modes = new UIGameModeSelectionWindow();
        return Ui.Window("Choose a mode", 620f, Ui.Row(
                    Ui.Tile(Icons.Shapes, "Sandbox", "No goal, and all the toys.").Grow().AsButton(out modes._sandboxButton),
                    Ui.Tile(Icons.Flag, "Missions", "Short trials, won or lost.").Grow().AsButton(out modes._missionsButton))
                .Gap(Theme.LargeGap))
            .Above(MenuOrder.Window).AsWindow(modes);
    }

    private static SceneObject Sandboxes()
    {
        var choice = new UISandboxChoiceWindow();
        return Ui.Window("Choose a sandbox", 720f, Ui.Grid(306f, 230f, OlderScenes.Sandboxes.Select(Card)))
            .WithTools(
                Ui.Button("Shared maps", Icons.Map).Small().AsButton(out choice._sharedMapsButton),
                Ui.Button("Browse the workshop", Icons.Globe).Small().AsButton(new UIWorkshopButton()))
            .Above(MenuOrder.Window).AsWindow(choice);

        Node Card(LocationEntity location)
        {
            Node card = Ui.Card(location.SceneName, location.Icon, location.Desctiption).AsButton(out UIButton button);
            choice._locationIDs[button] = location.ID;
            return card;
        }
    }

    private static SceneObject Testing()
    {
        var testing = new UITestingWindowOld();
        Node switches = Ui.Group(
            Ui.Checkbox("Skip rewarded ads").As(out testing._skipRewardsToggle),
            Ui.Checkbox("Skip interstitials").As(out testing._skipIntersToggle),
            Ui.Checkbox("Take control of what is spawned").As(out testing._takeControlOnSpawnToggle),
            Ui.Field("Error log", Ui.Button("Raise an error").Small().AsButton(out testing._testCrash)));
        return Ui.Window("Testing", 640f, Ui.Tabs(
                ("Ads", Ui.Group(DeveloperWindow.AdButtons(testing))),
                ("Data", Ui.Group(DeveloperWindow.Data(testing))),
                ("Switches", switches)))
            .Tall(440f).AsWindow(testing);
    }
}
