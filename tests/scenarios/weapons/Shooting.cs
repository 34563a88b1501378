/*
 * Puts people, guns, crates and walls into a running game and drives the player with simulated
 * keys and mouse, so that weapon scenarios start from the same ground. The steps other than FireAt
 * and Wall end by running the game for a moment, so the caller finds the effect of a spawn or a
 * press already settled. Ready builds on PickUp and FireAt on AimAt, while Wall works on the scene
 * alone and needs no game.
 */
namespace Tarnwick.Scenarios;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Characters;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;

/// <summary>The steps that the weapon scenarios share.</summary>
internal static class Shooting
{
    /// <summary>Starts on the plane, facing its empty half.</summary>
    public static PlayedGame StartOnTheRange()
    {
        var game = PlayedGame.StartIn("Plane");
        game.Look(yaw: 180);
        game.Run(0.3f);
        return game;
    }

    /// <summary>
    /// Uses the middle of the bone's first collider, so the ragdoll must have that bone with at
    /// least one collider on it; otherwise this throws.
    /// </summary>
    public static Vector3 PlaceOf(this Humanoid person, HumanBone bone) => person.RagdollAnimator.Bone(bone)!.Colliders[0].Bounds.Center;

    public static int Health(this Humanoid person) => person.HealthContainer.CurentHealth;

    extension(PlayedGame game)
    {
        public T PickUp<T>(WeaponEntity descriptor) where T : InteractableObject, IGrabbable
        {
            // Close enough to be grabbed; the half second lets the weapon come to rest before the
            // key is pressed.
            T weapon = game.Spawn<T>(descriptor, game.Ahead(0.8f), yaw: 90f);
            game.Run(0.5f);
            game.Press(Key.G);
            game.Run(0.2f);
            Assert.Same(weapon, game.Player.CurrentGrabbedObject);
            return weapon;
        }

        /// <summary>Picks a gun up and raises it.</summary>
        public T Ready<T>(WeaponEntity descriptor) where T : RangeWeapon
        {
            T gun = game.PickUp<T>(descriptor);
            // A player who already stands ready gets no second press.
            if (game.Player.CombatMode == CombatMode.Relax)
                game.Press(Key.V);
            game.Run(0.6f);
            return gun;
        }

        /// <summary>Takes control of a new person, who faces along +Z, and looks that way.</summary>
        public Humanoid Become(CharacterEntity who, Vector3 place)
        {
            Humanoid person = game.Spawn<Humanoid>(who, place);
            game.TakeControlOf(person);
            game.Run(0.6f);
            // Look turns by an amount, so the difference to zero is passed: from a yaw of 350 that
            // is 10.
            game.Look(Maths.DeltaAngle(game.View.Angles.Y, 0f), Maths.DeltaAngle(game.View.Angles.X, 0f));
            game.Run(0.4f);
            return person;
        }

        public void AimAt(Vector3 point)
        {
            game.LookAt(point);
            game.Run(0.25f);
        }

        public void FireAt(Vector3 point)
        {
            game.AimAt(point);
            // No time is added after the press; a scenario that looks for the hit runs on itself.
            game.Press(MouseButton.Left);
        }

        public Humanoid Bystander(Vector3 place)
        {
            // The yaw comes from the direction to the player, so the person faces them.
            Humanoid person = game.Spawn<Humanoid>(CharactersContent.Builder, place, Quaternion.Looking(game.PlayerPosition - place)
                .Angles.Y);
            person.DeactivateAI();
            game.Run(0.3f);
            return person;
        }

        public Body Crate(Vector3 place)
        {
            SceneObject template = Template.Build(new EntityTemplate("Crate", Shapes.Box(0.7f, 0.7f, 0.7f).Matte(Palette.Wood))
            {
                Mass =
                20f
            }.Build);
            // Half the height is 0.35, so the crate starts 0.01 above the place and settles.
            Body crate = template.Instantiate(place + Vector3.Up * 0.36f, Quaternion.Identity).Require<Body>();
            game.Run(0.2f);
            return crate;
        }
    }

    public static void Wall(Vector3 foot)
    {
        var wall = new SceneObject("Wall");
        Shape shape = Shapes.Box(5f, 4f, 1f).At(foot + Vector3.Up * 2f).Matte(Palette.Concrete).Wall();
        shape.AddTo(wall);
        shape.AddCollidersTo(wall);
    }
}
