/// <summary>A body that can be made peaceful.</summary>
public interface ICalm
{
    void SetCalm();
}
