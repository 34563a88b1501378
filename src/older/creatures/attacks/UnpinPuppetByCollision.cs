using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Puppets;

/// <summary>Knocks loose the muscles that it runs into, but for those of its own puppet.</summary>
public sealed class UnpinPuppetByCollision : Component
{
    [Authored] internal float _forceMultiplier;
    [Authored] internal float _unpin;

    protected override void WhenContactBegins(Contact contact)
    {
        if (Muscle.Of(contact.Collider) is { } muscle && muscle.Transform.Parent != Transform.Parent)
            muscle.Hit(_unpin, -contact.Normal * (contact.Impulse.Length() * _forceMultiplier), contact.Point);
    }
}
