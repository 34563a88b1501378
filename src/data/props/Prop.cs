namespace Tarnwick.Data.Props;

using CodeBase.Gameplay.Entities.Building;
using CodeBase.Gameplay.Entities.Props;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Impacts;
using Tarnwick.Toolkit.Paths;

/// <summary>The ways in which props are made. A prop's origin is on the ground, under its middle.</summary>
internal static class Prop
{
    /// <summary>Metres a second: the speed at which pieces fly apart, and that of a crash which breaks a prop.</summary>
    private const float BurstSpeed = 4f;
    private const float BreakingSpeed = 11f;

    public static ResourceEntity Entry(string id, string name, Func<string, SceneObject> template, string description = "") =>
        Catalogue.Entry(
            new ResourceEntity { ID = id, Name = name, Description = description, ResourceTags = [ResourceTag.Prop] },
            () => template(name));

    /// <summary>A prop that is one solid thing, with the hull of its shape for a collider.</summary>
    /// <param name="lowCentre">The height of its centre of mass, for one that is hard to tip over.</param>
    public static ResourceEntity Entry(
        string id, string name, string description, Func<Shape> shape, float mass, Func<Surface> surface, float? lowCentre = null) =>
        Entry(id, name, _ =>
        {
            SceneObject prop = new EntityTemplate(name, shape()) { Mass = mass, Surface = surface(), Solids = Solids.Hull }.Build();
            if (lowCentre is { } height)
                prop.Require<Body>().CenterOfMass = Vector3.Up * height;
            return prop;
        }, description);

    /// <summary>A prop made of pieces, into which it breaks.</summary>
    public static SceneObject Breakable(EntityTemplate whole, Shape[] pieces, int hits, ParticleEmitter chips, SoundClip[] crashes)
    {
        DestructibleObject prop = whole.Build(new DestructibleObject());
        SceneObject root = prop.SceneObject;
        float pieceMass = whole.Mass / pieces.Length;

        prop._rigidbody = root.Require<Body>();
        prop._modelRoot = root.Transform.Find(EntityTemplate.ModelName)!;
        prop._explosionCenter = root.AddChild("Middle", whole.Shape.Bounds.Center).Transform;
        prop._dynamicObstacle = root.Add(new RouteObstacle());
        prop._damageSenders = [.. prop.CollidersContainers.SelectMany(colliders => colliders.AttachDamageSenders()).Distinct()];
        prop._demolitionParts = [.. pieces.Select(piece => AddPiece(root, piece, pieceMass, whole.Surface))];
        prop._explosionForce = BurstSpeed * pieceMass / Clock.DefaultStep;
        (prop._health, prop._destroySelfByCollision) = (hits, true);
        prop._magnitudeToDestroy = BreakingSpeed * whole.Mass * Clock.DefaultStep;

        chips.PlaysWhenEnabled = false;
        (chips.Shape, chips.Radius) = (EmitterShape.Sphere, whole.Shape.Bounds.Extents.Y);
        prop._particleSystem = prop._explosionCenter.SceneObject.Add(chips);
        (prop._crashSource, prop._crashClips) = (root.Add(new SoundSource { NearDistance = 8f }), [.. crashes]);
        return root;
    }

    private static Body AddPiece(SceneObject root, Shape shape, float mass, Surface surface)
    {
        SceneObject piece = root.AddChild("Piece");
        piece.SetActive(false);
        piece.Layer = Layers.PhysicalObject;
        shape.AddTo(piece);
        piece.Add(new BoxCollider { Center = shape.Bounds.Center, Size = shape.Bounds.Size * 0.85f });
        piece.Add(new ContactImpacts { Surface = surface });
        piece.Add(new BuildingPieceAutoDestroy());
        return piece.Add(new Body { Mass = mass, Interpolates = true });
    }
}
