/// <summary>Marks an entity that the connector tool may join to another.</summary>
public interface IConnectable;
