namespace Tarnwick.Data.Older;

using Tarnwick.Data.Huds;
using Tarnwick.Data.Menus;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>Everything that offers, announces or counts coins.</summary>
internal static class CoinWindows
{
    private const float PileSize = 160f;
    private const float GoldenAngle = 137.5f;

    private static readonly int[] Offers = [200, 500, 2000];

    public static void Register()
    {
        foreach (int count in Offers)
        {
            Assets.ByPath.Register($"StaticData/Currency/{count:00000}",
                () => new CurrencyEntity { Count = count, PromoImage = Pile(count) });
        }

        OlderCatalogue.RegisterWindow<UICoinsPurshasedWindow>(Received);
        OlderCatalogue.RegisterWindow<UICoreGameplayButtonsWindow>(OverTheGame);
        Assets.ByAddress.Register(nameof(UICoinsShopCard), Card);
    }

    public static ButtonNode BalanceButton()
    {
        ButtonNode button = Ui.Button("Coins", Icons.Coin).Glass();
        button.Icon.Color = Theme.Accent;
        return button.With(new UICurrencyView { _currency = button.Caption });
    }

    public static Node Shop(out UIPanel shop)
    {
        Node cards = Ui.Column().Gap(Theme.TinyGap);
        return Ui.Panel(cards).Padding(Theme.SmallGap, Theme.SmallGap)
            .AsPanel(shop = new UICurrencyShopPanel { _cardsRoot = cards.Rect.Transform });
    }

    public static Node PopUp()
    {
        Node rays = Ui.Icon(Icons.Sun, 64f).Colored(Theme.Accent).At(Spot.Center);
        ButtonNode coin = Ui.IconButton(Icons.Coin, "Catch the coin").Primary().Size(36f).Rounded().AsButton(out UIButton button);
        return Ui.Layer(rays, coin.At(Spot.Center)).Named("Coin pop-up").Size(Theme.ControlHeight)
            .With(new UICatchCoinButtonAnimator { Root = rays.Rect.Transform, Image = coin.Rect.Transform, Button = button });
    }

    /// <summary>The picture of one of the tiers of <see cref="UICoinsPurshasedWindow"/>.</summary>
    public static Sprite Pile(int tier) => OlderCatalogue.Picture($"Coins{tier}", new Portrait
    {
        Subject = () => Stacks(1 + 2 * Array.IndexOf(UICoinsPurshasedWindow.Tiers, tier)).AddTo(new SceneObject("Coins")).SceneObject,
        Angles = new Vector3(24f, 200f, 0f),
    });

    private static Shape Stacks(int count)
    {
        Shape coin = Cylinder(0.5f, 0.13f, 20).Gloss(Palette.Yellow) + Torus(0.4f, 0.025f).At(0, 0.06f, 0).Gloss(Palette.Orange);
        return Merge(Enumerable.Range(0, count).Select(stack =>
            coin.Row(Math.Max(2, 4 + count / 2 - stack), 0.015f, 0.14f, 0).Grounded()
                .At(stack == 0 ? 0f : 0.45f + 0.55f * MathF.Sqrt(stack), 0, 0).Yaw(stack * GoldenAngle)));
    }

    private static SceneObject Card()
    {
        var card = new UICoinsShopCard();
        return Ui.Row(
                Ui.Picture().Size(48f).As(out card._promoImage),
                Ui.Heading("").Grow().As(out card._count),
                Ui.Button("Watch", Icons.Advert).Small().Primary().AsButton(out card._buyButton))
            .With(card);
    }

    private static SceneObject Received()
    {
        var received = new UICoinsPurshasedWindow();
        Node piles = Ui.Layer().Height(PileSize);
        foreach (int tier in UICoinsPurshasedWindow.Tiers)
            received._coinsImages[tier] = Ui.Picture(Pile(tier)).Size(PileSize).At(Spot.Center).Hidden().Into(piles.Rect.Transform);

        return OlderMenus.Notice("You received", piles, Ui.Title("").Centered().As(out received._coinsCount)).AsWindow(received);
    }

    private static SceneObject OverTheGame()
    {
        Node<Label> balance = Hud.Readout(Icons.Coin, "Balance");
        var buttons = new UICoreGameplayButtonsWindow { _playerCurrencyPanel = new UIPlayerSoftCurrencyPanel { _currencyCount = balance } };
        Node row = Ui.Row(
            balance.AsPanel(buttons._playerCurrencyPanel),
            Hud.Command(Icons.Settings, "Settings", Key.F2).AsButton(out buttons._pauseWindowButton));
        return Ui.Screen("Balance and settings", row.At(Spot.TopRight, Hud.Margin)).With(buttons);
    }
}
