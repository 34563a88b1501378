/// <summary>A character that is only ever seen from behind.</summary>
public interface ISimpleCharacter
{
    ObserveSetup TPPSetup { get; }
}
