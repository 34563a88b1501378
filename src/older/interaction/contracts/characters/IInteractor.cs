/// <summary>A character that can be kept from using things.</summary>
public interface IInteractor
{
    bool InteractionBlocked { get; set; }
}
