/// <summary>Marks an entity that tools must not destroy.</summary>
public interface IIndestructible;
