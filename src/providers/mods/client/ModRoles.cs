namespace Tarnwick.Providers.Mods;

/// <summary>
/// The replaceable parts of the client. Of several offers for one role, the highest priority wins, and of equals the latest.
/// </summary>
public sealed class ModRoles
{
    public const int PlatformPriority = 30;
    public const int OverridePriority = 40;

    private readonly Dictionary<Type, (object Holder, int Priority)> _holders = [];

    public void Offer<TRole>(TRole holder, int priority) where TRole : class
    {
        if (!_holders.TryGetValue(typeof(TRole), out (object Holder, int Priority) present) || present.Priority <= priority)
            _holders[typeof(TRole)] = (holder, priority);
    }

    public TRole? Find<TRole>() where TRole : class => _holders.GetValueOrDefault(typeof(TRole)).Holder as TRole;
}
