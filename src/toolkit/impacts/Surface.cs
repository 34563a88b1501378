namespace Tarnwick.Toolkit.Impacts;

/// <summary>What something is made of, as far as eyes and ears can tell: its answer to each kind of impact.</summary>
public sealed class Surface : Asset
{
    private readonly Dictionary<ImpactKind, ImpactEffect> _effects = [];

    public ImpactEffect? this[ImpactKind kind]
    {
        get => _effects.GetValueOrDefault(kind);
        init => _effects[kind] = value ?? throw new ArgumentNullException(nameof(value));
    }
}
