/*
 * Writes the soft balance into a label, once on enable and again on each CurrencyChanged event
 * until disable.
 */
using Tarnwick.Engine.UI;

/// <summary>Shows the balance of coins for as long as it is active.</summary>
public sealed class UICurrencyView : Component
{
    [Authored] internal Label _currency = null!;

    private IEconomicService _economicService = null!;

    public void Construct(IEconomicService economicService) => _economicService = economicService;

    protected override void WhenEnabled()
    {
        _economicService.CurrencyChanged += ShowBalance;
        // The event tells of later changes, so the balance at this moment has to be read directly.
        _currency.Text = $"{_economicService.GetCurrentCurrency(PlayerCurrencyType.Soft)}";
    }

    protected override void WhenDisabled() => _economicService.CurrencyChanged -= ShowBalance;

    private void ShowBalance(PlayerCurrency balance) => _currency.Text = $"{balance.SoftCurrency}";
}
