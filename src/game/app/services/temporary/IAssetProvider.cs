using CodeBase.Infrastructure.Services;

/// <summary>How the older generation loads its assets.</summary>
public interface IAssetProvider : IService
{
    Task<T> Load<T>(AssetReference reference) where T : class;

    Task<T> Load<T>(string address) where T : class;
}
