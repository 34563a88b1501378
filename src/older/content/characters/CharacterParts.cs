namespace Tarnwick.Data.Older.Characters;

using Game.Character;
using Game.DamageSystem;
using Game.InteractiveSystem;
using Tarnwick.Data.Older.Puppets;

/// <summary>The pieces of a puppet character whose template is being built, for whatever adds a feature to it.</summary>
public sealed record CharacterParts(InteractableObject Entity, RagdollCharacterController Controller, PuppetParts Puppet)
{
    /// <summary>Stays where the character was made.</summary>
    public SceneObject Root => Entity.SceneObject;

    /// <summary>Goes where the character walks or falls.</summary>
    public SceneObject Walker => Puppet.Motor.SceneObject;

    public CharacterAnimator Animator => Controller.CharacterAnimator;

    public HealthContainer Health => Controller._characterHealth;

    /// <summary>The muscles' colliders and the capsule.</summary>
    public CollidersContainer Colliders => Entity.CollidersContainers[0];

    public MeshRenderersContainer Renderers => Entity.MeshRenderersContainers[0];

    /// <summary>One on each muscle, in the muscles' order.</summary>
    public List<HumanBodyPart> BodyParts => Puppet.Puppet.Muscles.ConvertAll(muscle => muscle.Require<HumanBodyPart>());

    public T Find<T>() where T : class =>
        Root.GetInChildren<T>(includeInactive: true) ?? throw new InvalidOperationException($"The character has no {typeof(T).Name} yet.");
}
