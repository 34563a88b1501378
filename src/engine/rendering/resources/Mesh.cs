namespace Tarnwick.Engine.Rendering;

using System.Runtime.InteropServices;
using System.Security.Cryptography;

/// <summary>
/// Triangles, in one or more submeshes that each take a material slot. A triangle faces along cross(b - a, c - a), which is
/// clockwise seen from outside. Positions, normals and colours may be edited in place: call <see cref="MarkChanged"/> afterwards.
/// The other arrays are shared between copies, and only ever replaced. Every per-vertex array but the positions may be empty.
/// </summary>
public sealed class Mesh : Asset
{
    private int[][] _submeshes = [];
    private int[]? _allTriangles;
    private Bounds? _bounds;
    private Bounds?[]? _boneBounds;

    /// <summary>Names the present content. A copy keeps it until either is changed, which lets both share GPU memory.</summary>
    public long Revision { get; private set; } = Revisions.Next();

    public Vector3[] Positions { get; set => Replace(ref field, value); } = [];

    public Vector3[] Normals { get; set => Replace(ref field, value); } = [];

    /// <summary>Texture coordinates, with (0, 0) at the bottom left.</summary>
    public Vector2[] Uvs { get; set => Replace(ref field, value); } = [];

    /// <summary>A second set, for tools and exports. Nothing draws with it.</summary>
    public Vector2[] SecondUvs { get; set; } = [];

    public Pixel[] Colors { get; set => Replace(ref field, value); } = [];

    public SkinWeights[] Weights { get; set => Replace(ref field, value); } = [];

    /// <summary>For each bone, the matrix from the mesh's rest space into that bone's space.</summary>
    public Matrix4x4[] BindPoses { get; set => Replace(ref field, value); } = [];

    public IReadOnlyList<int[]> Submeshes
    {
        get => _submeshes;
        set
        {
            _allTriangles = null;
            Replace(ref _submeshes, [.. value]);
        }
    }

    /// <summary>The corner indices of all submeshes in order. Setting it leaves one submesh.</summary>
    public int[] Triangles
    {
        get => _submeshes.Length == 1 ? _submeshes[0] : _allTriangles ??= [.. _submeshes.SelectMany(indices => indices)];
        set => Submeshes = [value];
    }

    public int VertexCount => Positions.Length;

    public bool IsSkinned => Weights.Length == VertexCount && BindPoses.Length > 0;

    /// <summary>The box around the positions. It follows every change by itself.</summary>
    public Bounds Bounds => _bounds ??= Bounds.Around(Positions);

    /// <summary>For each bone, the box in its own space around the vertices it moves; none if it moves nothing.</summary>
    internal Bounds?[] BoneBounds => _boneBounds ??= MeasureBones();

    public void MarkChanged()
    {
        Revision = Revisions.Next();
        _bounds = null;
        _boneBounds = null;
    }

    /// <summary>Names the present content by what it is, so that meshes made alike share GPU memory and draw calls, as copies do.</summary>
    public void ShareWithEquals()
    {
        using var content = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        Add(Positions);
        Add(Normals);
        Add(Uvs);
        Add(Colors);
        Add(Weights);
        Add(BindPoses);
        Array.ForEach(_submeshes, Add);

        // Below zero, where no number of Revisions can be.
        MarkChanged();
        Revision = BitConverter.ToInt64(content.GetHashAndReset()) | long.MinValue;

        void Add<T>(T[] values) where T : unmanaged
        {
            content.AppendData(BitConverter.GetBytes(values.Length));
            content.AppendData(MemoryMarshal.AsBytes(values.AsSpan()));
        }
    }

    public Mesh Copy() => new()
    {
        AssetName = AssetName,
        Positions = [.. Positions],
        Normals = [.. Normals],
        Uvs = Uvs,
        SecondUvs = SecondUvs,
        Colors = [.. Colors],
        Weights = Weights,
        BindPoses = BindPoses,
        Submeshes = _submeshes,
        _allTriangles = _allTriangles,
        Revision = Revision,
    };

    /// <summary>Gives each vertex the area-weighted normal of the triangles that use it.</summary>
    public void ComputeNormals()
    {
        Vector3[] normals = Normals.Length == VertexCount ? Normals : new Vector3[VertexCount];
        Array.Clear(normals);

        foreach (int[] indices in _submeshes)
        {
            for (int i = 0; i + 2 < indices.Length; i += 3)
            {
                (int a, int b, int c) = (indices[i], indices[i + 1], indices[i + 2]);
                var facing = Vector3.Cross(Positions[b] - Positions[a], Positions[c] - Positions[a]);
                normals[a] += facing;
                normals[b] += facing;
                normals[c] += facing;
            }
        }

        // Divided by hand: the sums of millimetre-sized triangles are below the threshold of Normalized.
        foreach (ref Vector3 normal in normals.AsSpan())
            normal = normal.Length() is > 0f and var length ? normal / length : Vector3.Zero;

        Normals = normals;
    }

    private void Replace<T>(ref T[] slot, T[] value)
    {
        slot = value;
        MarkChanged();
    }

    private Bounds?[] MeasureBones()
    {
        var boxes = new Bounds?[BindPoses.Length];
        for (int vertex = 0; vertex < Weights.Length; vertex++)
        {
            for (int slot = 0; slot < SkinWeights.Slots; slot++)
            {
                (int bone, float share) = Weights[vertex][slot];
                if (share <= 0f || bone >= boxes.Length)
                    continue;

                var point = new Bounds(Vector3.Transform(Positions[vertex], BindPoses[bone]), Vector3.Zero);
                boxes[bone] = boxes[bone]?.Including(point) ?? point;
            }
        }

        return boxes;
    }
}
