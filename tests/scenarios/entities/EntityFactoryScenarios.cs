/*
 * Checks the path from a described shape to an entity in the world, and how the entity factory
 * behaves on success and on failure. Offer puts a template into the catalogue as a resource
 * entity, which the scenarios then spawn or pass to the factory. Every entry made that way appears
 * one unit above the requested place, so spawned things have to fall first.
 */
namespace Tarnwick.Scenarios.Entities;

using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Data;
using Tarnwick.Data.Characters;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Toolkit.Cameras;
using static Tarnwick.Data.Modelling.Shapes;

public sealed class EntityFactoryScenarios
{
    [Scenario("entities")]
    public void ShapesBecomeThingsThatLieOnTheGround()
    {
        using var game = PlayedGame.StartIn("Plane");
        Shape legs = Box(0.08f, 0.8f, 0.08f).At(0.5f, 0f, 0.3f).MirrorX().MirrorZ();
        Shape table = (Box(1.2f, 0.08f, 0.8f).At(0f, 0.4f, 0f) + legs).Matte(Palette.Wood);
        EntityTemplate[] templates =
        [
            new("Box", Box(0.8f, 0.8f, 0.8f).Matte(Palette.Orange)),
            new("Ball", Sphere(0.4f).Gloss(Palette.Red)) { Solids = Solids.Ball },
            new("Drum", Cylinder(0.3f, 0.8f).Metal(Palette.Blue)) { Solids = Solids.Hull },
            new("Table", table) { Solids = Solids.Of(table) },
        ];

        List<InteractableObject> things =
            [.. templates.Select((template, i) => game.Spawn(Offer(template.Name, template.Build), new Vector3(i * 1.6f - 2.4f, 0f, 3f)))];
        // No time has passed yet, so this sees the spawn offset alone: a requested height of 0
        // plus 1.
        Assert.All(things, thing => Assert.Equal(1f, thing.Transform.Position.Y, 0.05f));
        InteractableObjectHighlighter.HighlightInteractableObject(things[3], EntitiesContent.Outline);
        game.Run(2f);
        game.Picture("landed");

        // All four shapes have their origin 0.4 above their lowest point, for example half of the
        // 0.8 box or the radius of the ball. One height therefore proves that each of them rests
        // on the ground.
        Assert.All(things, thing => Assert.Equal(0.4f, thing.Transform.Position.Y, 0.03f));
        Assert.All(things, thing => Assert.Equal(thing.Require<ResourceEntityHeader>().ResourceEntity!.ID, thing.ResourceID));
    }

    [Fact]
    public void PeopleWhoAppearInOnePlaceStayOnTheirFeet()
    {
        using var game = PlayedGame.StartIn();
        Vector3 place = new(0f, 0f, -40f);
        var crowd = new List<Humanoid>();
        for (int count = 0; count < 6; count++)
        {
            crowd.Add(game.Spawn<Humanoid>(CharactersContent.Citizen, place));
            // The handler is attached before the game runs on, so a fall caused by a later arrival
            // in the same spot fails the test.
            crowd[^1].RagdollLoseBalance += () => Assert.Fail("Someone was knocked over.");
            game.Run(0.3f);
        }

        Assert.All(crowd, person => Assert.InRange(Vector3.Distance(person.Transform.Position, place), 0f, 2.5f));
    }

    [Fact]
    public void TheFactoryPreparesCamerasAndLeavesNothingBehindOnFailure()
    {
        using var game = PlayedGame.StartIn("Plane");
        EntityFactory factory = game.Service<EntityFactory>();
        ResourceEntity tripod = Offer("Tripod", () =>
        {
            SceneObject root = new EntityTemplate("Tripod", Box(1f, 1f, 1f)).Build();
            // The view is switched off inside the template, which is why the search further down
            // has to include inactive objects.
            root.AddChild("View").Add<VirtualCamera>().SceneObject.SetActive(false);
            return root;
        });

        // An uninitialized entity comes back inactive. The template adds no CameraSensitivity, so
        // the single one found below was put there by the factory.
        InteractableObject prepared = game.Finish(factory.CreateEntityUninitialized(tripod, Vector3.Zero, Quaternion.Identity))!;
        Assert.False(prepared.SceneObject.IsActive);
        Assert.Single(prepared.GetAllInChildren<CameraSensitivity>(includeInactive: true));

        // This template is a bare object without any component. The spawn must fail with the
        // entry's name in the message, and the half-made copy must be gone from the scene.
        ResourceEntity bare = Offer("Bare", () => new SceneObject("Bare"));
        Assert.Contains("\"Bare\"", Assert.Throws<InvalidOperationException>(() => game.Spawn(bare, Vector3.Zero)).Message);
        Assert.Null(Scene.FindNamed("Bare(Clone)"));
    }

    /// <summary>
    /// Registers the entry as well as returning it. The name doubles as the ID, so each call within
    /// a game needs a different one.
    /// </summary>
    private static ResourceEntity Offer(string name, Func<SceneObject> template)
    {
        ResourceEntity descriptor = Catalogue.Entry(new ResourceEntity { ID = name, Name = name, SpawnOffset = Vector3.Up }, template);
        Catalogue.Register(descriptor);
        return descriptor;
    }
}
