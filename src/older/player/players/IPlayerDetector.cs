using Game.InteractiveSystem;

/// <summary>Finds the nearest entity, and the one capability that the player looks at.</summary>
public interface IPlayerDetector<T> : IDetector<IInteractable> where T : class
{
    event Action<T?>? NearestInteractiveObjectChanged;

    T? NearestInteractiveObject { get; }
}
