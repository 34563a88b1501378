using Tarnwick.Engine.UI;

/// <summary>Shows the balance of coins over the game.</summary>
public sealed class UIPlayerSoftCurrencyPanel : UIPanel
{
    [Authored] internal Label _currencyCount = null!;

    private IEconomicService _economicService = null!;

    public void Construct(IEconomicService economicService) => _economicService = economicService;

    public override void Show()
    {
        if (IsShowed)
            return;

        _economicService.CurrencyChanged += PlayerCurrencyChanged;
        ApplyCurrencyToView(_economicService.GetCurrentCurrency(PlayerCurrencyType.Soft));
        base.Show();
    }

    public override void Hide()
    {
        _economicService.CurrencyChanged -= PlayerCurrencyChanged;
        base.Hide();
    }

    // The service outlives the scene, whose windows are not closed when it goes.
    protected override void WhenDestroyed() => _economicService.CurrencyChanged -= PlayerCurrencyChanged;

    private void PlayerCurrencyChanged(PlayerCurrency currency) => ApplyCurrencyToView(currency.SoftCurrency);

    private void ApplyCurrencyToView(int count) => _currencyCount.Text = $"{count}";
}
