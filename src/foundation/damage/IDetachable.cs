/// <summary>How a part comes off.</summary>
public enum DetachType { Tear, Cut, Smash, Explode }

/// <summary>A part that can come off: a limb, a door, a wheel, a rotor.</summary>
public interface IDetachable
{
    event Action<IDetachable, DetachType>? DetachSignal;

    bool Detached { get; }

    void Detach(DetachType detachType);

    /// <summary>Weakens the attachment, where the part keeps such a count, and detaches once it is used up.</summary>
    void ReduceAttach(int reduceValue, DetachType detachType);
}
