/// <summary>An entity with points to which modules snap.</summary>
public interface IPointConnectable
{
    List<Transform> Points { get; }
}
