/*
 * Declares how balances are read, credited and spent by currency type; CurrencyChanged passes a
 * PlayerCurrency, which carries the soft balance alone.
 */
using CodeBase.Infrastructure.Services;

public enum PlayerCurrencyType { Soft, Hard, Ads, Offer }

/// <summary>The player's purse.</summary>
[Shared]
public interface IEconomicService : IService
{
    event Action<PlayerCurrency>? CurrencyChanged;

    bool TrySpendPlayerCurrency(PlayerCurrencyType type, int count);

    void AddPlayerCurrency(PlayerCurrencyType type, int count);

    bool IsEnoughCurrency(PlayerCurrencyType type, int count);

    int GetCurrentCurrency(PlayerCurrencyType type);
}
