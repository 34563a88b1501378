/// <summary>Marks an entity that saves leave out.</summary>
public interface IUnsaveable;
