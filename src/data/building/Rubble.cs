/*
 * Prepares the wreckage that a piece keeps hidden until it is destroyed. AddTo splits the box
 * around each solid with Cells, turns every cell into a lump with AddLump, and gives some stone
 * lumps smaller crumbs through MakeCrumbly. The whole group starts inactive and is returned to
 * PieceTemplate.Build, which stores it on the piece. Models are shared between lumps of the same
 * colour and variant, and only their scale differs.
 */
namespace Tarnwick.Data.Building;

using CodeBase.Gameplay.Entities.Building;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Sound;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Impacts;

/// <summary>Cuts a piece's solids into lumps of about a metre, each with a body of its own.</summary>
internal static class Rubble
{
    private const float LumpSize = 1f;
    private const float LumpMass = 40f;
    private const float CrumbSize = 0.3f;
    private const int CrumbsInALump = 3;

    /// <summary>Lumps are a little smaller than their places, so that they can slip past each other.</summary>
    private const float Fit = 0.9f;

    /// <summary>
    /// Size is not part of the key because AddLump stretches a unit model. Variants run from 0 to
    /// 3, so a colour has at most four models.
    /// </summary>
    private static readonly Dictionary<(int Variant, Color Color), Model> Models = [];

    /// <summary>Adds the hidden debris of a piece.</summary>
    public static SceneObject AddTo(SceneObject piece, Shape solid, Color color, Surface surface)
    {
        SceneObject debris = piece.AddChild("Debris");
        debris.Layer = Layers.PhysicalObject;
        // Switched off before anything is added, so that the bodies and dust join an inactive
        // parent.
        debris.SetActive(false);

        // Dust grows with the diagonal of the solids: a barrier of 3 × 1 × 0.45 gives 3.19 / 7,
        // about 0.46.
        ParticleEmitter dust = ParticleEffects.Puffs(color.Lighter(0.55f), 14, solid.Bounds.Size.Length() / 7f, spread: 180f);
        (dust.Shape, dust.BoxSize, dust.Lifetime, dust.Speed) = (EmitterShape.Box, solid.Bounds.Size, (0.8f, 1.8f), (0.5f, 3f));
        debris.AddChild("Dust", solid.Bounds.Center).Add(dust);

        // The index runs on across all the solids instead of starting again at each, so variants
        // and crumbly lumps stay evenly spread.
        foreach ((int index, Bounds place) in solid.Pieces.SelectMany(part => Cells(new Shape([part]).Bounds)).Index())
        {
            Body lump = AddLump(debris, place, index, color, surface);
            // Index 0 qualifies, so even a stone piece of one lump has one that crumbles.
            if (surface == Surfaces.Stone && index % 3 == 0)
                MakeCrumbly(lump, color, surface);
            else
                lump.SceneObject.Add<BuildingPieceAutoDestroy>();
        }

        return debris;
    }

    private static IEnumerable<Bounds> Cells(Bounds box)
    {
        // At least one cell per axis, or a thin side such as the fence's 0.12 would round to zero
        // and be divided by. Sandbags of 2.8 × 1 × 0.5 give 3 × 1 × 1 cells, each 0.93 wide.
        var counts = Vector3.Max(Vector3.Round(box.Size / LumpSize), Vector3.One);
        Vector3 size = box.Size / counts;
        return from x in Enumerable.Range(0, (int)counts.X)
               from y in Enumerable.Range(0, (int)counts.Y)
               from z in Enumerable.Range(0, (int)counts.Z)
               select new Bounds(box.Min + size * new Vector3(x + 0.5f, y + 0.5f, z + 0.5f), size * Fit);
    }

    private static Body AddLump(SceneObject parent, Bounds place, int index, Color color, Surface surface)
    {
        // The name is how the map editor knows what to sweep up after a play.
        SceneObject lump = parent.AddChild("Cell", place.Center);
        SceneObject model = lump.AddChild("Model", localRotation: Quaternion.Identity);
        // Only the model is scaled, not the lump itself, so that crumbs added under the lump keep
        // their shape.
        model.Transform.LocalScale = place.Size;
        ModelOf(index % 4, color).AddTo(model);
        lump.Add(new BoxCollider { Size = place.Size });
        lump.Add(new ContactImpacts { Surface = surface });
        // Mass follows the longest side, with a floor of 0.5: a side of 0.9 weighs 36, and a crumb
        // of 0.3 weighs 20 rather than 12.
        return lump.Add(new Body { Mass = LumpMass * MathF.Max(place.Size.LargestComponent, 0.5f), Interpolates = true });
    }

    /// <summary>
    /// Crumbs are small lumps under the lump itself, 120 degrees apart around its centre. They stay
    /// inactive while it is whole, because their colliders would overlap its own.
    /// </summary>
    private static void MakeCrumbly(Body lump, Color color, Surface surface)
    {
        SceneObject root = lump.SceneObject;
        List<Body> crumbs = [.. Enumerable.Range(0, CrumbsInALump).Select(i => AddLump(
            root,
            new Bounds(Quaternion.FromAngles(30f, i * 120f, 0f) * Vector3.Back * CrumbSize, new Vector3(CrumbSize)),
            i,
            color,
            surface))];
        crumbs.ForEach(crumb => crumb.SetActive(false));
        root.Add(new DemolitionPart
        {
            _selfRigidbody = lump,
            _parts = crumbs,
            _center = root.Transform,
            _model = root.Transform.Find("Model")!.SceneObject,
            _destroyAudio = root.Add<SoundSource>(),
            _destroyClips = [.. ImpactSounds.Stone],
            _destroyParticles = ParticleEffects.StoneChips.Instantiate(root.Transform),
            _force = 1500f,
        });
    }

    /// <summary>A unit block with its corners knocked about.</summary>
    private static Model ModelOf(int variant, Color color)
    {
        if (Models.TryGetValue((variant, color), out Model? known))
            return known;

        return Models[(variant, color)] =
            Shapes.Box(1f, 1f, 1f, bevel: 0.1f).Warp(Chipped).Faceted().Matte(color.Darker(variant * 0.05f)).ToModel("Rubble");

        Vector3 Chipped(Vector3 point)
        {
            // The signs pick one of eight corners, and the variant shifts the number, so variant 2
            // uses 16 to 23. All points of a corner share one factor per axis, which moves its
            // bevel as a whole. For hashes from 0 to 1 the factor is 0.7 to 1.1, and 1.1 × Fit =
            // 0.99 still keeps within the cell.
            int corner = (point.X > 0f ? 1 : 0) + (point.Y > 0f ? 2 : 0) + (point.Z > 0f ? 4 : 0) + variant * 8;
            return point * (new Vector3(1.1f) - new Vector3(Noise.Hash(corner, 1), Noise.Hash(corner, 2), Noise.Hash(corner, 3)) * 0.4f);
        }
    }
}
