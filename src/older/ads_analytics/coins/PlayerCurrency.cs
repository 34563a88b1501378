/// <summary>A balance, which is never below zero.</summary>
public readonly record struct PlayerCurrency(int SoftCurrency)
{
    public int SoftCurrency { get; } = Math.Max(SoftCurrency, 0);
}
