/// <summary>Something that loses a mission.</summary>
public interface IMissionFailCondition
{
    event Action? MissionFail;
}
