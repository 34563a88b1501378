/// <summary>Something that can be told where to look.</summary>
public interface ILookable
{
    void LookInput(Vector3 input);

    void LookAt(Vector3 point);
}
