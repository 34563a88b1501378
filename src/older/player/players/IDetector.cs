/// <summary>Finds the nearest thing of a kind, while it is active.</summary>
public interface IDetector<T> : IActivatiable where T : class
{
    event Action<T?>? NearestObjectChanged;

    T? NearestObject { get; }
}
