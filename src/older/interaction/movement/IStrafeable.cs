/// <summary>Something that can move without turning. No class offers it.</summary>
public interface IStrafeable
{
    void Strafe(bool isStrafing);
}
