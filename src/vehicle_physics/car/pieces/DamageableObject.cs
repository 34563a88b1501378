namespace Kestrow;

using Tarnwick.Engine.Rendering;

/// <summary>A piece of a vehicle that has health. Subclasses show that it is broken in <see cref="DoDeath"/>.</summary>
public class DamageableObject : Component
{
    /// <summary>What it starts with is its full health.</summary>
    public float Health = 100f;

    /// <summary>The most that one blow can take.</summary>
    public float MaxDamage = float.PositiveInfinity;

    private Vector3? _localCenterPoint;

    /// <summary>Raised with the change: negative for damage.</summary>
    public event Action<float>? OnChangeHealthAction;

    public event Action? OnDeathAction;

    public bool IsInited { get; private set; }

    [field: Authored]
    public float InitHealth { get; private set; }

    public float HealthPercent => InitHealth > 0f ? Maths.Clamp01(Health / InitHealth) : 1f;

    public bool IsDead => Health <= 0f;

    public MeshVisual? MeshFilter => field = field.IfAlive() ?? GetInChildren<MeshVisual>();

    /// <summary>Where impacts are measured, in the piece's own space.</summary>
    public Vector3 LocalCenterPoint => CalculateLocalCenterPoint();

    public virtual void InitDamageObject()
    {
        if (IsInited)
            return;

        // The copy of a damaged piece knows its full health already.
        IsInited = true;
        InitHealth = MathF.Max(InitHealth, Health);
    }

    public Vector3 CalculateLocalCenterPoint() => _localCenterPoint ??=
        MeshFilter?.Mesh?.Positions is { Length: > 0 } points ? points.Aggregate(Vector3.Add) / points.Length : Vector3.Zero;

    public float GetClampedDamage(float damage) => Maths.Clamp(damage, 0f, MaxDamage);

    public virtual void SetDamage(float damage)
    {
        if (!IsDead)
            LoseHealth(GetClampedDamage(damage));
    }

    public void Kill()
    {
        if (!IsDead)
            LoseHealth(Health);
    }

    /// <summary>Announces and shows the death, and leaves the health as it is.</summary>
    public void Death()
    {
        OnDeathAction.SafeInvoke();
        DoDeath();
    }

    public virtual void DoDeath()
    {
    }

    public virtual void RestoreObject()
    {
        float missing = InitHealth - Health;
        if (missing == 0f)
            return;

        Health = InitHealth;
        OnChangeHealthAction.SafeInvoke(missing);
    }

    protected override void WhenCreated()
    {
        InitDamageObject();
        CalculateLocalCenterPoint();
    }

    private void LoseHealth(float amount)
    {
        Health -= amount;
        OnChangeHealthAction.SafeInvoke(-amount);
        if (IsDead)
            Death();
    }
}
