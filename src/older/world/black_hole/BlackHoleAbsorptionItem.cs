using System.Diagnostics.CodeAnalysis;
using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Puppets;
using Tarnwick.Toolkit.Tweens;

/// <summary>An entity that a black hole is swallowing. Two items are equal when they are of one entity.</summary>
public sealed class BlackHoleAbsorptionItem(Body originRigidbody, InteractableObject interactableObject)
{
    private const float EndScale = 0.1f;

    private Tween? _shrinkSequence;

    /// <summary>The body that reached the core.</summary>
    public Body OriginRigidbody => originRigidbody;

    public InteractableObject InteractableObject => interactableObject;

    public bool Dead { get; private set; }

    /// <summary>Giants, indestructible entities and bodies of no entity cannot be swallowed.</summary>
    public static bool TryFrom(SceneObject? found, [NotNullWhen(true)] out BlackHoleAbsorptionItem? item)
    {
        item = null;
        if (found.IfAlive()?.Get<Body>() is not { } body || OwnerOf(body) is not { } entity || entity.HasInteractive<IIndestructible>())
            return false;

        item = new BlackHoleAbsorptionItem(body, entity);
        return true;
    }

    public void BeginShrinkSequence(float duration)
    {
        if (_shrinkSequence is not null)
        {
            Log.Error("Attempt to begin absorption sequence more than one time.");
            return;
        }

        Transform root = interactableObject.Transform;
        _shrinkSequence = Tween.To(() => root.LocalScale, ShrinkInPlace, root.LocalScale * EndScale, duration)
            .Eased(Ease.InCubic).Of(root).Then(Destroy);
    }

    public void Destroy()
    {
        if (Dead)
            return;

        Dead = true;
        _shrinkSequence?.Kill();
        _shrinkSequence = null;
        interactableObject.IfAlive()?.Destroy();
    }

    public override bool Equals(object? obj) => obj is BlackHoleAbsorptionItem other && other.InteractableObject == InteractableObject;

    public override int GetHashCode() => interactableObject.GetHashCode();

    private static InteractableObject? OwnerOf(Body body) => body.Get<InteractableObject>()
        ?? (body.Get<Muscle>() is { } muscle && !Havoc.IsGiant(muscle) ? muscle.Puppet.GetInParents<InteractableObject>() : null);

    /// <summary>A character's root stays where it was made, and shrinking about that would snatch its body out of the hole.</summary>
    private void ShrinkInPlace(Vector3 scale)
    {
        Transform root = interactableObject.Transform;
        Transform middle = originRigidbody.IfAlive()?.Transform ?? root;
        Vector3 before = middle.Position;
        root.LocalScale = scale;
        if (middle != root)
            root.Position += before - middle.Position;
    }
}
