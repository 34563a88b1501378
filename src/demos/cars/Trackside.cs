/*
 * Builds the scenery beside the straight: one plot with a disc of sand on it, and a row of six
 * bollards. For the plot it works out a grid of texture weights, which TerrainGroundEntity boils
 * down to one kind of ground per cell. The visible disc and the grid share SandRadius and the same
 * middle, so what looks like sand also drives like sand, to within a cell.
 */
namespace Tarnwick.Data.Demos.CarKit;

using Kestrow;
using Tarnwick.Data.Locations;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Vehicles;
using Tarnwick.Engine.Physics;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>What there is to drive into beside the circuit's straight: a sand trap, and bollards that stand up again.</summary>
internal static class Trackside
{
    private const float PlotSide = 28f;
    private const float SandRadius = 12f;
    private const int CellsPerSide = 28;
    private const byte GrassTexture = 0, SandTexture = 1;
    private const float BollardFoot = 0.25f;

    /// <summary>The plot's corner. It lies a little above the grass, so that tyres find it first.</summary>
    private static readonly Vector3 Plot = V(10, -0.02f, -20);

    public static void Build()
    {
        AddSandTrap();
        // The bollards stand 5 apart, at Z from -18 to 7.
        for (int place = 0; place < 6; place++)
            AddBollard(V(Circuit.HalfWidth + 2f, 0f, -18f + 5f * place));
    }

    private static void AddSandTrap()
    {
        // Relative to the plot's corner. In the world the middle is at X 24, Z -6, and the plot
        // runs from X 10 to 38 and Z -20 to 8.
        Vector3 middle = V(PlotSide / 2f, 0f, PlotSide / 2f);
        float[,,] weights = new float[CellsPerSide, CellsPerSide, 2];
        for (int cell = 0; cell < CellsPerSide * CellsPerSide; cell++)
        {
            (int z, int x) = Math.DivRem(cell, CellsPerSide);
            // Cells are 1 wide (28 / 28) and are judged by their centres: the first one, at 0.5,
            // 0.5, is about 19 from the middle and so is grass.
            Vector3 centre = V(x + 0.5f, 0f, z + 0.5f) * (PlotSide / CellsPerSide);
            weights[z, x, Vector3.Distance(centre, middle) < SandRadius ? SandTexture : GrassTexture] = 1f;
        }

        var plot = new SceneObject("Sand trap") { Layer = Layers.Floor };
        // Set before the ground component is added, as that reads the position once, when it is
        // created.
        plot.Transform.Position = Plot;
        plot.AddModel("Sand", () => Structures.Disc(SandRadius, Palette.Sand).At(middle));
        // Half a unit down with a height of 1, so the top face is level with the plot's origin.
        plot.Add(new BoxCollider { Center = middle + Vector3.Down * 0.5f, Size = V(PlotSide, 1f, PlotSide) });
        plot.Add(new TerrainGroundEntity
        {
            GroundConfigs = [new("Grass", GrassTexture, GroundType.Ground), new("Sand", SandTexture, GroundType.Sand)],
        }).CacheDominantTextures(new Vector2(PlotSide), weights);
    }

    // Its weight lies below the middle of its round foot.
    private static void AddBollard(Vector3 place)
    {
        var bollard = new SceneObject("Bollard") { Layer = Layers.PhysicalObject };
        bollard.Transform.Position = place;
        bollard.AddModel("Model", () => Sphere(BollardFoot).At(0, BollardFoot, 0).Matte(Palette.Charcoal)
            + Cone(0.2f, 0.8f, topRadius: 0.05f).At(0, 0.75f, 0).Gloss(Palette.Orange)
            + Cone(0.135f, 0.16f, topRadius: 0.105f).At(0, 0.82f, 0).Gloss(Palette.White));
        bollard.Add(new SphereCollider { Radius = BollardFoot, Center = Vector3.Up * BollardFoot });
        bollard.Add(new CapsuleCollider { Radius = 0.08f, Height = 0.8f, Center = Vector3.Up * 0.75f });
        bollard.Add(new Body { Mass = 6f, AngularDamping = 1.5f, Inertia = new Vector3(0.15f), Interpolates = true });
        // Needs the Body beside it, which it looks up when it starts. The weight ends up 0.0625
        // above the ground and 0.1875 below the ball's centre, so a tilted bollard is pulled
        // upright.
        bollard.Add(new SetCOMRB { ComPos = Vector3.Up * (BollardFoot / 4f) });
    }
}
