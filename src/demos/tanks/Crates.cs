/*
 * Builds a small pyramid of loose crates, each a body of its own that a tank can knock away. The
 * three crate models are made on first use and shared by later stacks.
 */
namespace Tarnwick.Data.Demos.Tanks;

using Pelloran.Ironrut;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Impacts;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>Stacks of supplies, to be driven through.</summary>
internal static class Crates
{
    private const float Side = 1.1f;
    private const int BottomRow = 3;

    private static Model[] Kinds => field ??= [Crate(Wood), Crate(Olive), Crate(Khaki)];

    public static void Stack(Vector3 place)
    {
        var stack = new SceneObject("Crates");
        stack.Transform.Position = place;
        for (int row = 0; row < BottomRow; row++)
        {
            // Rows hold 3, 2 and 1 crates. Half a step per row centres a crate over the gap below:
            // row 1, column 0 lies at x = 0.6, y = 1.65.
            for (int column = 0; column < BottomRow - row; column++)
                Add(stack, V((column + row / 2f) * (Side + 0.1f), (row + 0.5f) * Side, 0f), Kinds[(row + column) % Kinds.Length]);
        }

        // Rename comes last, when the crates are already children of the stack.
        stack.Add(new Utility_Rename_Sort_Box_Unit { Mesh_1 = Kinds[0].Mesh, Mesh_2 = Kinds[1].Mesh, Mesh_3 = Kinds[2].Mesh }).Rename();
    }

    private static void Add(SceneObject stack, Vector3 place, Model kind)
    {
        SceneObject crate = stack.AddChild("Crate", place);
        kind.AddTo(crate);
        crate.Add(new Body { Mass = 30f, Interpolates = true });
        crate.Add(new BoxCollider { Size = new Vector3(Side) });
        crate.Add(new ContactImpacts { Surface = Surfaces.Wood });
    }

    /// <summary>
    /// The straps are Side long and the planks 6 cm less, so the straps stand out 3 cm and match
    /// the collider.
    /// </summary>
    private static Model Crate(Color color) => (Box(Side - 0.06f, Side - 0.06f, Side - 0.06f).Paint(color, Finishes.Planks)
        + Box(0.12f, Side, Side).At(Side * 0.35f, 0, 0).MirrorX().Matte(color.Darker(0.25f))).ToModel("Supply crate");
}
