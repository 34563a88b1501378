namespace Game.DamageSystem;

/// <summary>The hit points of a living or breakable thing. It starts with what its template stores, not with the maximum.</summary>
public sealed class HealthContainer : Component, IRestoreable
{
    [Authored] internal HealthParameters _healthParameters = null!;
    [Authored] internal int _curentHealth;

    /// <summary>Carries the amount asked for.</summary>
    public event Action<HealthContainer, float>? OnHealthIncreased;

    /// <summary>Carries the amount asked for, not the health lost; 0 when the health was ended outright.</summary>
    public event Action<HealthContainer, float>? OnHealthDecreased;

    public event Action<HealthContainer, float>? OnHealthEnded;

    /// <summary>Carries the maximum.</summary>
    public event Action<HealthContainer, float>? OnHealthRestored;

    public bool Immortal { get; set; }

    public int CurentHealth => _curentHealth;

    public int MaxHealth => _healthParameters.MaxHealth;

    public bool IsHealthEnded => _curentHealth < 1;

    /// <summary>Also brings an ended container back to life.</summary>
    public void IncreaseHealthCount(int amount)
    {
        SetClamped((long)_curentHealth + amount);
        OnHealthIncreased?.Invoke(this, amount);
        if (_curentHealth == MaxHealth)
            OnHealthRestored?.Invoke(this, _curentHealth);
    }

    public void DecreaseHealthCount(int amount)
    {
        if (Immortal || IsHealthEnded)
            return;

        SetClamped((long)_curentHealth - amount);
        OnHealthDecreased?.Invoke(this, amount);
        if (IsHealthEnded)
            OnHealthEnded?.Invoke(this, amount);
    }

    /// <summary>May exceed the maximum, until the next change clamps it.</summary>
    public void SetHealthCount(int count)
    {
        if (IsHealthEnded)
            Log.Error("Setting health on dead object.");
        else
            _curentHealth = count;
    }

    /// <summary>Rounds up, so that shrinking never kills. May exceed the maximum.</summary>
    public void ScaleHealthCount(float scale)
    {
        if (!IsHealthEnded)
            _curentHealth = int.CreateSaturating(MathF.Ceiling(_curentHealth * scale));
    }

    public void Restore()
    {
        _curentHealth = MaxHealth;
        OnHealthRestored?.Invoke(this, _curentHealth);
    }

    public void ClampHealthValue() => SetClamped(_curentHealth);

    public void EndHealth()
    {
        if (!Immortal)
            ForceEndHealth();
    }

    /// <summary>Ends even immortal health.</summary>
    public void ForceEndHealth()
    {
        _curentHealth = 0;
        OnHealthDecreased?.Invoke(this, 0f);
        OnHealthEnded?.Invoke(this, 0f);
    }

    public void SetParameters(HealthParameters parameters) => _healthParameters = parameters;

    private void SetClamped(long health) => _curentHealth = (int)Math.Clamp(health, 0, MaxHealth);
}
