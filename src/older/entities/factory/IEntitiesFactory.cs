/// <summary>Makes characters and props from the ids of their descriptors.</summary>
public interface IEntitiesFactory<TEntity>
{
    Task<TEntity> CreateCharacter(
        string id, Vector3 position, Quaternion rotation, bool spawnDefaultGrabObject, CharacterParameters? characterParameters = null);

    Task<TEntity> CreateProp(string id, Vector3 position, Quaternion rotation, Transform? parent = null);
}
