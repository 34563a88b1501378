using ServiceComponent = CodeBase.Infrastructure.Services.ServiceComponent;

/// <summary>The older asset provider. It works without being initialised, and without a scene object.</summary>
public sealed class AssetProviderService : ServiceComponent, IAssetProvider
{
    public Task<T> Load<T>(AssetReference reference) where T : class => reference.LoadAsync<T>();

    public Task<T> Load<T>(string address) where T : class => Assets.ByAddress.LoadAsync<T>(address);

    public async Task<SceneObject> Instantiate(string address, Vector3 at) =>
        (await Load<SceneObject>(address)).Instantiate(at, Quaternion.Identity);

    public async Task<SceneObject> Instantiate(string address) => (await Load<SceneObject>(address)).Instantiate();
}
