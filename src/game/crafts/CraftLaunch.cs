namespace CodeBase.Gameplay.Crafts;

using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Physics;

/// <summary>Turns a craft that stands still, as it is built, into one that falls and drives.</summary>
public static class CraftLaunch
{
    /// <summary>Each is paired with every part, so a file of nothing but such modules would use up the memory.</summary>
    private const int MostKeptClear = 64;

    /// <summary>Of a part's box. Whatever reaches this far in is inside the part, and not just set against it.</summary>
    private const float CoreShare = 0.85f;

    public static void Release(SceneObject craft, Chair? chair)
    {
        craft.GetAllInChildren<ITunable>().ForEach(tunable => tunable.HideVisualHint());
        List<InteractableObject> parts = craft.GetAllInChildren<InteractableObject>();

        // They swing into whatever stands beside them.
        foreach (InteractableObject turning in parts.Where(part => part is TurningWheel or TurnChain).Take(MostKeptClear))
            parts.ForEach(turning.IgnoreOtherInteractable);

        // Their contacts would strain against the joints for ever, and ever harder.
        foreach (InteractableObject part in parts.Where(part => part.Get<Body>() is not null))
            PartsInside(part, craft).ForEach(part.IgnoreOtherInteractable);

        parts.ForEach(part => part.Get<Body>()?.IsKinematic = false);
        chair?.AutoSetup();
    }

    private static List<InteractableObject> PartsInside(InteractableObject part, SceneObject craft)
    {
        (Transform root, Bounds box) = (part.Root, part.Bounds);
        return
        [
            .. Overlap.Box(root.PointToWorld(box.Center), box.Extents * CoreShare, root.Rotation, LayerMask.All, Triggers.Ignore)
                .Where(solid => solid.Transform.IsWithin(craft.Transform))
                .Select(solid => solid.GetInParents<InteractableObject>()).OfType<InteractableObject>().Distinct().Except([part]),
        ];
    }
}
