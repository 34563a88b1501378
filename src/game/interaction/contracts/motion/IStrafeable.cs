/// <summary>Something that can move without turning.</summary>
public interface IStrafeable
{
    void Strafe(bool isStrafing);
}
