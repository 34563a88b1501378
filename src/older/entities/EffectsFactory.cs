/*
 * Starts loading an effect's template and returns at once, so the caller gets neither the instance
 * nor word of its arrival. The instance is made through the container when the load ends.
 */
using CodeBase.Infrastructure.Factories;
using Tarnwick.Engine.Injection;

/// <summary>Makes each effect anew from its template, injected.</summary>
public sealed class EffectsFactory(Container diContainer, IAssetProvider assetProvider) : IEffectsFactory, IFactory
{
    public void CreateEffect(EffectEntity effectEntity, Vector3 position, Quaternion rotation, Transform? parent = null) =>
        Create(effectEntity, position, rotation, parent).Unawaited();

    private async Task Create(EffectEntity effectEntity, Vector3 position, Quaternion rotation, Transform? parent)
    {
        SceneObject template = await assetProvider.Load<SceneObject>(effectEntity.EffectPrefab);
        // The parent may be destroyed during the load, and the effect is then dropped. A null
        // parent is allowed and means none.
        if (parent is null || parent.IsAlive())
            diContainer.Instantiate(template, position, rotation, parent);
    }
}
