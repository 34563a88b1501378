/// <summary>Something that the player's camera can follow, in the first or the third person.</summary>
public interface IObserveable
{
    ObserveSetup FPPSetup { get; }

    ObserveSetup TPPSetup { get; }
}
