namespace CodeBase.Gameplay.Helpers;

using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Physics;

/// <summary>Puts one of a location's props in its place, loose or fixed.</summary>
public sealed class PropSpawner : GameplayEntitySpawner
{
    [Authored] internal bool _setKinematic;

    protected override async Task<InteractableObject?> Create()
    {
        InteractableObject? prop = await base.Create();
        if (_setKinematic && prop?.Get<Body>() is { } body)
            body.IsKinematic = true;

        return prop;
    }
}
