/*
 * Displays one CurrencyEntity and grants its coins on a click, at once when the entity is marked
 * Cheat and otherwise through a reward video. Init has to come before the first click, because Buy
 * and Grant read the entity it stores. Show and Hide switch the object and the click handler
 * together.
 */
using Tarnwick.Engine.UI;

/// <summary>One offer of the coin panel.</summary>
public sealed class UICoinsShopCard : Component, IDisposable
{
    [Authored] internal UIButton _buyButton = null!;
    [Authored] internal Image _promoImage = null!;
    [Authored] internal Label _count = null!;

    private CoinGiver _coins = null!;
    private CurrencyEntity _bindedCurrencyEntity = null!;

    public void Construct(CoinGiver coins) => _coins = coins;

    public void Init(CurrencyEntity entity) =>
        (_bindedCurrencyEntity, _promoImage.Sprite, _count.Text) = (entity, entity.PromoImage, $"{entity.Count}");

    public void Show()
    {
        SceneObject.SetActive(true);
        // Removing the handler first keeps it attached once however often Show is called, so one
        // click does not grant twice.
        _buyButton.ButtonClicked -= Buy;
        _buyButton.ButtonClicked += Buy;
    }

    public void Hide()
    {
        SceneObject.SetActive(false);
        Dispose();
    }

    public void Dispose() => _buyButton.ButtonClicked -= Buy;

    private void Buy(UIButton button)
    {
        if (_bindedCurrencyEntity.Cheat)
            Grant();
        else
            _coins.AfterVideo(Grant);
    }

    private void Grant() =>
        _coins.Grant(_bindedCurrencyEntity.Count, isBonus: false, CoinsReceivedType.Shop, _bindedCurrencyEntity.CurrencyType).Unawaited();
}
