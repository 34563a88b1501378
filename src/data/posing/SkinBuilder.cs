namespace Tarnwick.Data.Posing;

using System.Runtime.CompilerServices;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Rendering;

/// <summary>Ties shapes, modelled where they sit on a skeleton at rest, to its bones.</summary>
public sealed class SkinBuilder(Skeleton skeleton)
{
    private readonly List<(Shape Shape, float Softness, int[] Chain)> _parts = [];

    /// <summary>All that has been tied on so far, as a plain shape.</summary>
    public Shape AtRest => Shapes.Merge(_parts.Select(part => part.Shape));

    /// <summary>A shape that moves with one bone.</summary>
    public SkinBuilder Rigid(Shape shape, string bone) => Along(shape, 0f, bone);

    /// <summary>A shape that bends with a chain of bones, from the body outward, over a distance either side of each joint.</summary>
    public SkinBuilder Along(Shape shape, float softness, params string[] chain)
    {
        _parts.Add((shape, softness, Array.ConvertAll(chain, skeleton.IndexOf)));
        return this;
    }

    /// <summary>A shape on the right, and its mirror image on the twin bones.</summary>
    public SkinBuilder AlongBoth(Shape shape, float softness, params string[] chain) =>
        Along(shape, softness, chain).Along(shape.Scale(-1, 1, 1), softness, Array.ConvertAll(chain, Skeleton.Twin));

    /// <summary>Everything, skinned to all the skeleton's bones in their order.</summary>
    /// <param name="name">The mesh's name.</param>
    /// <param name="bindPose">The pose the mesh is stored in. Paint is placed there, so spread limbs keep it off their neighbours.</param>
    public SkinnedModel Build(string name, KeyPose? bindPose = null) =>
        BuildBranch(name, [.. skeleton.Bones.Select(bone => bone.Name)], bindPose);

    /// <summary>
    /// Only the shapes that hang from the first of these bones, skinned to just these bones in this order: a severed limb. What
    /// belongs to a bone left out goes to its nearest listed ancestor.
    /// </summary>
    public SkinnedModel BuildBranch(string name, string[] bones, KeyPose? bindPose = null)
    {
        int[] kept = Array.ConvertAll(bones, skeleton.IndexOf);
        var solved = new SolvedPose(bindPose ?? skeleton.Rest);
        Matrix4x4[] toModel = Array.ConvertAll(kept, bone => ToMatrix(solved.InModel(bone)));
        Matrix4x4[] fromRest =
            kept.Select((bone, slot) => Matrix4x4.CreateTranslation(-skeleton.Bones[bone].Position) * toModel[slot]).ToArray();
        var skin = new Vertices(fromRest);
        foreach ((Shape shape, float softness, int[] chain) in _parts.Where(part => SlotOf(part.Chain[0], kept) >= 0))
        {
            foreach (Piece piece in shape.Pieces)
                skin.Add(piece, point => Weigh(point, chain, softness, kept));
        }

        Matrix4x4[] bindPoses = Array.ConvertAll(toModel, matrix => Matrix4x4.Invert(matrix, out Matrix4x4 inverse) ? inverse : matrix);
        return new SkinnedModel(skin.ToMesh(name, bindPoses), [.. skin.Triangles.Keys], bones);
    }

    private static Matrix4x4 ToMatrix(Pose pose) =>
        Matrix4x4.CreateFromQuaternion(pose.Rotation) * Matrix4x4.CreateTranslation(pose.Position);

    private int SlotOf(int bone, int[] kept) =>
        bone < 0 ? -1 : Array.IndexOf(kept, bone) is >= 0 and var slot ? slot : SlotOf(skeleton.Bones[bone].Parent, kept);

    private SkinWeights Weigh(Vector3 point, int[] chain, float softness, int[] kept)
    {
        for (int i = 1; i < chain.Length; i++)
        {
            Vector3 joint = skeleton.Bones[chain[i]].Position;
            float beyond = Vector3.Dot(point - joint, (joint - skeleton.Bones[chain[i - 1]].Position).Normalized);
            float share = Maths.InverseLerp(-softness, softness, beyond);
            if (share < 1f)
                return SkinWeights.Blend(SlotOf(chain[i - 1], kept), SlotOf(chain[i], kept), share * share * (3f - 2f * share));
        }

        return SkinWeights.Rigid(SlotOf(chain[^1], kept));
    }

    private sealed class Vertices(Matrix4x4[] fromRest)
    {
        private readonly List<Vector3> _positions = [];
        private readonly List<Vector3> _normals = [];
        private readonly List<Color> _colors = [];
        private readonly List<SkinWeights> _weights = [];

        public OrderedDictionary<Material, List<int>> Triangles { get; } = [];

        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        public void Add(Piece piece, Func<Vector3, SkinWeights> weigh)
        {
            Geometry geometry = piece.Bake();
            int first = _positions.Count;
            Triangles.TryAdd(piece.Material, []);
            List<int> corners = Triangles[piece.Material];
            foreach (int corner in geometry.Triangles)
                corners.Add(first + corner);

            _colors.AddRange(geometry.Shades!);
            for (int i = 0; i < geometry.Positions.Length; i++)
            {
                (Vector3 position, Vector3 normal) = (geometry.Positions[i], geometry.Normals[i]);
                SkinWeights weights = weigh(position);
                Matrix4x4 matrix = fromRest[weights.Bone0] * weights.Shares.X + fromRest[weights.Bone1] * weights.Shares.Y;
                _positions.Add(Vector3.Transform(position, matrix));
                _normals.Add(Vector3.TransformNormal(normal, matrix).Normalized);
                _weights.Add(weights);
            }
        }

        public Mesh ToMesh(string name, Matrix4x4[] bindPoses) => new()
        {
            AssetName = name,
            Positions = [.. _positions],
            Normals = [.. _normals],
            Colors = [.. _colors.Select(Pixel.From)],
            Weights = [.. _weights],
            BindPoses = bindPoses,
            Submeshes = [.. Triangles.Values.Select(corners => corners.ToArray())],
        };
    }
}
