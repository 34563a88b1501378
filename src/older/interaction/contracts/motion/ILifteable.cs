/// <summary>Something that can rise and sink.</summary>
public interface ILifteable
{
    void Lift(float liftValue);
}
