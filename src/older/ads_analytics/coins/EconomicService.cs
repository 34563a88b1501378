/// <summary>A purse that keeps nothing, as nothing in the game has a price.</summary>
public sealed class EconomicService : IEconomicService
{
    public event Action? Initialized { add { } remove { } }

    public event Action<PlayerCurrency>? CurrencyChanged { add { } remove { } }

    public bool IsInitialized => false;

    public void Initialize() { }

    public bool TrySpendPlayerCurrency(PlayerCurrencyType type, int count) => false;

    public void AddPlayerCurrency(PlayerCurrencyType type, int count) { }

    public bool IsEnoughCurrency(PlayerCurrencyType type, int count) => false;

    public int GetCurrentCurrency(PlayerCurrencyType type) => 0;
}
