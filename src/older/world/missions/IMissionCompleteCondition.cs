/// <summary>What wins a mission.</summary>
public interface IMissionCompleteCondition
{
    event Action? MissionComplete;
}
