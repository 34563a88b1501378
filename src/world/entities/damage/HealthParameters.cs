/// <summary>The most health that a kind of thing can have.</summary>
public sealed class HealthParameters : Asset
{
    [Authored] internal int _maxHealth;

    public int MaxHealth => _maxHealth;
}
