namespace CodeBase.Gameplay.Crafts;

using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Physics;

/// <summary>Turns a craft that stands still, as it is built, into one that falls and drives.</summary>
public static class CraftLaunch
{
    /// <summary>Each is paired with every part, so a file of nothing but such wheels would use up the memory.</summary>
    private const int MostWheelsKeptClear = 64;

    public static void Release(SceneObject craft, Chair? chair)
    {
        craft.GetAllInChildren<ITunable>().ForEach(tunable => tunable.HideVisualHint());
        List<InteractableObject> parts = craft.GetAllInChildren<InteractableObject>();

        // A wheel that steers swings into whatever stands beside it.
        foreach (TurningWheel wheel in craft.GetAllInChildren<TurningWheel>().Take(MostWheelsKeptClear))
            parts.ForEach(wheel.IgnoreOtherInteractable);

        parts.ForEach(part => part.Get<Body>()?.IsKinematic = false);
        chair?.AutoSetup();
    }
}
