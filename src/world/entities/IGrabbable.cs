namespace Core.Systems.InteractableSystem;

/// <summary>What a holder tells the thing that it takes.</summary>
public interface IGrabData;

/// <summary>Something that a humanoid can hold in its hands.</summary>
public interface IGrabbable
{
    bool IsGrabbed { get; }

    void Grab(IGrabData? grabData);

    void Ungrab();
}
