/// <summary>Something that can turn to face a point.</summary>
public interface IRotateable
{
    void RotateTo(Vector3 point);
}
