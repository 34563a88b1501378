using Game.InteractiveSystem;

/// <summary>The capability of a tower crane. Its three inputs run from -1 to 1, and act until they are changed.</summary>
public interface ITowerCrane : IInteractive<IInteractable>, IObserveable
{
    event Action<bool>? HasObjectForGrab;

    event Action<bool>? HasGrabbedObject;

    Hook Hook { get; }

    bool HasDriver { get; }

    /// <summary>Where a driver who leaves is set down.</summary>
    Transform ExitPoint { get; }

    void RotateCabin(float value);

    void MoveSlider(float value);

    void MoveHook(float value);

    void Grab();

    void Ungrab();

    /// <summary>Hides the character in the cabin until <see cref="OutDriver"/>.</summary>
    void PutDriver(IDriver? driver);

    void OutDriver();
}
