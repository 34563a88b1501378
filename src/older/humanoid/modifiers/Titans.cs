using Game.InteractiveSystem;

/// <summary>For all that does not work on a giant.</summary>
internal static class Titans
{
    public static bool IsTitan(this IInteractable entity) => entity.GetInteractive<ITitanable>() is { isTitan: true };
}
