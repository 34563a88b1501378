namespace CodeBase.Infrastructure.Factories;

using Core.Systems.InteractableSystem;

public interface IEntityFactory : IFactory
{
    /// <summary>Gives nothing for an id that no descriptor has.</summary>
    Task<InteractableObject?> CreateEntity(string id, Vector3 position, Quaternion rotation, Transform? parent = null);
}
