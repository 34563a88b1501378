namespace Tarnwick.Data.Older;

using Game.Older;
using Tarnwick.Data.Menus;
using Tarnwick.Data.Vehicles;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;
using Current = CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>The vote for the best car.</summary>
internal static class VotingWindows
{
    private const string BannerPath = "StaticData/VotingBanners/Cars";
    private const string Question = "Which car is best?";

    public static void Register()
    {
        Assets.ByPath.Register(
            BannerPath, () => new VotingBanner { FirstEntity = Candidate(Cars.Pickup), SecondEntity = Candidate(Cars.Sports) });
        OlderCatalogue.RegisterWindow<UIVotingWindow>(Voting);
        OlderCatalogue.RegisterWindow<UIThanksForVotingWindow>(() => OlderMenus
            .Notice("Thanks for voting!", OlderMenus.Emblem(Icons.ThumbUp, Theme.Success)).AsWindow(new UIThanksForVotingWindow()));
        OlderCatalogue.RegisterWindow<UIVotingLoadFailedWindow>(() => OlderMenus
            .Notice("The votes are not in", Ui.Paragraph("TRY AGAIN LATER").As(out Label reason))
            .AsWindow(new UIVotingLoadFailedWindow { _getVotesDailedReason = reason }));
    }

    public static Node Banner(out UIVotingBanner banner)
    {
        banner = new UIVotingBanner();
        Node pair = Ui.Row(Item(banner.firstItemButton), Ui.Badge("VS"), Item(banner.secondItemButton)).Along(Align.Center);
        return Ui.Clickable(Ui.Panel(Ui.Text(Question).Bold().Centered(), pair).Named("Vote").Gap(0f))
            .AsButton(out banner._bannerButton).With(banner);

        static Node Item(UIVotingBannerItem item) =>
            Ui.Column(Ui.Picture().Size(96f, 72f).As(out item.Image), Ui.Note().Centered().As(out item.Name)).Gap(0f);
    }

    private static ResourceEntity Candidate(Current.ResourceEntity car) => new()
    {
        ID = car.ID,
        ResourceName = car.Name,
        UIIcon = Sprite.OnDemand(() => Assets.ByAddress.Load<Sprite>(car.Icon.Address!)!.Texture),
    };

    private static SceneObject Voting()
    {
        VotingBanner cars = Assets.ByPath.Load<VotingBanner>(BannerPath)!;
        var vote = new UIVotingWindow();
        Node pair = Ui.Row(
            Option(cars.FirstEntity, out vote._camaroVoteButton, out vote._camaroSlider, out vote._camaroText),
            Option(cars.SecondEntity, out vote._aventadorVoteButton, out vote._aventadorSlider, out vote._aventadorText));
        return Ui.Window(Question, 640f, pair.Gap(Theme.LargeGap)).Above(MenuOrder.Window).AsWindow(vote);
    }

    private static Node Option(ResourceEntity car, out UIButton vote, out Slider bar, out Label share) => Ui.Group(
            Ui.Picture(car.UIIcon).Height(190f),
            Ui.Row(Ui.Heading(car.ResourceName).Grow(), Ui.Heading("").As(out share)),
            TaskWindows.Meter(out bar),
            Ui.Button($"Vote {car.ResourceName}", Icons.Advert).Primary().AsButton(out vote))
        .Width(288f);
}
