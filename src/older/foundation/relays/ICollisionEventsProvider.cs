/// <summary>Reports contacts, and knows whether anything touches it now.</summary>
public interface ICollisionEventsProvider : ICollisionEnter, ICollisionExit
{
    bool IsColliding { get; }
}
