namespace Core.Systems.InteractableSystem;

/// <summary>An entity as the player manager and the controllers see it.</summary>
public interface IInteractable
{
    Transform Root { get; }

    Bounds Bounds { get; }

    void Hide();

    void Show();

    void DestroySelf(float time = 0f);
}
