/// <summary>
/// Turns input into orders for one kind of entity. Its player updates it between <see cref="Init"/> and <see cref="Dispose"/>.
/// </summary>
public interface IInteractableController : IUpdateable
{
    void Init();

    void Dispose();
}
