/// <summary>A body that can be turned against everyone.</summary>
public interface IAngry
{
    void SetAngry();
}
