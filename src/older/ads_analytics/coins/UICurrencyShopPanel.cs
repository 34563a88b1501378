/*
 * Creates one card per currency entity on the first Show and keeps the cards for later, when Show
 * and Hide merely pass the call on to them. Building is asynchronous and not awaited, so the panel
 * opens at once and the cards appear one after another.
 */
using Game.Older;

/// <summary>Lists the amounts of coins that can be had. Its cards are made when it is first shown.</summary>
public sealed class UICurrencyShopPanel : UIPanel
{
    [Authored] internal Transform _cardsRoot = null!;

    private readonly List<UICoinsShopCard> uiEntityShopCards = [];
    private IStaticDataService _staticDataService = null!;
    private UIFactory _uiFactory = null!;

    public bool Initialized { get; private set; }

    public void Construct(IStaticDataService staticDataService, UIFactory uiFactory) =>
        (_staticDataService, _uiFactory) = (staticDataService, uiFactory);

    public override void Show()
    {
        uiEntityShopCards.ForEach(card => card.Show());
        if (!Initialized)
            BuildCards().Unawaited();

        base.Show();
    }

    public override void Hide()
    {
        uiEntityShopCards.ForEach(card => card.Hide());
        base.Hide();
    }

    private async Task BuildCards()
    {
        // Set before the first await, so that a second Show during building does not start another
        // set of cards.
        Initialized = true;
        foreach (CurrencyEntity offer in _staticDataService.GetAllCurrencyEntities())
        {
            UICoinsShopCard card = await _uiFactory.CreateCoinsShopCard(offer, _cardsRoot);
            uiEntityShopCards.Add(card);
            // The loop in Show ran before this card was in the list, so the card is shown here.
            card.Show();
        }
    }
}
