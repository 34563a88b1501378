/// <summary>A capability that can die.</summary>
public interface IHealth
{
    event Action<IHealth>? HealthEnded;

    event Action<int>? HealthChanged;

    bool IsHealthEnded { get; }

    void EndHealth();
}
