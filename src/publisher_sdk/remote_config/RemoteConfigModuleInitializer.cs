namespace OstrelSDK.Module.RemoteConfig;

using OstrelSDK.Module.Core;

/// <summary>Puts the defaults in place and begins the fetch. The start-up does not wait for its end.</summary>
public sealed class RemoteConfigModuleInitializer : AbstractModuleInstaller
{
    private IRemoteConfig? _ostrelRemote;

    public override ModuleType Module => ModuleType.RemoteConfig;

    public override IEnumerator<Wait> Initialize()
    {
        _ostrelRemote = ServiceLocator.Require<IRemoteConfig>();
        _ostrelRemote.Initialize();
        IsInitialized = true;
        yield break;
    }

    public override void PostInitialize() => ServiceLocator.Bind<AbTestControl>()?.AsSingleton<AbTestControl>(lazyInitiate: false);

    protected override void InstallModule()
    {
        ServiceLocator.Bind<IRemoteConfigDefaults>()?.FromInstance(RemoteConfigDefaults.Instance);
        ServiceLocator.Bind<IRemoteConfig>()?.AsSingleton<OstrelRemoteConfig>();
        InstallDataObjects();
        ServiceLocator.Bind<RemoteEventControl>()?.AsSingleton<RemoteEventControl>(lazyInitiate: false);
    }

    private void InstallDataObjects()
    {
        List<IRemoteConfigData> dataObjects = RemoteDataTypes.Load().ConvertAll(RemoteDataTypes.Register);
        IReadOnlyDictionary<string, ConfigValue> defaults = ServiceLocator.Require<IRemoteConfigDefaults>().GetDefaults();
        foreach (IRemoteConfigData data in dataObjects)
            RemoteFields.Fill(data, DefaultOf, "Error during {0} update on field {1}: {2}");

        object? DefaultOf(string key, Type type) =>
                defaults.TryGetValue(key, out ConfigValue value) ? RemoteFields.Convert(value, type) : null;
    }
}
