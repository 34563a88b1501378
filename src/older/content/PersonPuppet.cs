namespace Tarnwick.Data.Older.Puppets;

using Tarnwick.Data.People;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Puppets;

/// <summary>Makes a physics puppet of a person, with the same sixteen bones as a person's ragdoll.</summary>
public static class PersonPuppet
{
    private const float CapsuleRadius = 0.26f;

    private static readonly PhysicsMaterial Slippery = new() { Friction = 0f, FrictionMix = MixRule.Minimum };

    /// <summary>Adds "Character", which the motor walks about with the figure below it, and beside it "Puppet" and "Behaviours".</summary>
    public static PuppetParts AddTo(SceneObject root, Mannequin mannequin, MotionController? controller = null)
    {
        SceneObject character = root.AddChild("Character");
        RigAnimator animator = mannequin.AddTo(character);
        animator.Controller = controller ?? PuppetMotions.Standard;
        Puppet puppet = AddMuscles(root, character.Transform, animator);

        SceneObject behaviours = root.AddChild("Behaviours");
        BalanceBehaviour balance = behaviours.AddChild("Balance").Add(new BalanceBehaviour { Puppet = puppet });
        FallBehaviour fall = behaviours.AddChild("Fall").Add(new FallBehaviour { Puppet = puppet });
        (puppet.Behaviours, puppet.Mode) = ([balance, fall], balance.RestingMode);
        return new PuppetParts(puppet, balance, fall, AddMotor(character, animator, balance));
    }

    /// <summary>The muscles alone, for a body that keeps its balance by other means. The skeleton must be in its rest pose.</summary>
    public static Puppet AddMuscles(SceneObject root, Transform targetRoot, RigAnimator animator) =>
        PuppetBuilder.Build(root, targetRoot, animator, PersonRagdoll.Plan, PersonRagdoll.Mass);

    /// <summary>A spare balance on an inactive object, to be swapped in for the usual one.</summary>
    public static BalanceBehaviour AddBalance(PuppetParts parts, string name)
    {
        SceneObject owner = parts.Balance.Transform.Parent!.SceneObject.AddChild(name);
        owner.SetActive(false);
        return owner.Add(new BalanceBehaviour { Puppet = parts.Puppet });
    }

    private static CharacterMotor AddMotor(SceneObject character, RigAnimator animator, BalanceBehaviour balance)
    {
        character.Layer = Layers.Character;
        CharacterMotor motor = character.Add(new CharacterMotor
        {
            Balance = balance,
            Controls = character.Add(new MotorControls()),
            Body = character.Add(new Body { Mass = PersonRagdoll.Mass, FrozenRotation = Axes.X | Axes.Z, MaxSpin = 15f, Interpolates = true }),
            Capsule = character.Add(new CapsuleCollider
            {
                Center = Vector3.Up * PersonSkeleton.Height / 2f,
                Height = PersonSkeleton.Height,
                Radius = CapsuleRadius,
                Material = Slippery,
            }),
        });

        motor.Animation = animator.SceneObject.Add(new MotorAnimation { Motor = motor, Animator = animator });
        return motor;
    }
}
