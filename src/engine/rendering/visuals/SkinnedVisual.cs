namespace Tarnwick.Engine.Rendering;

/// <summary>Draws a mesh bent by bones. Only the bones place it; where one is missing, its own transform stands in.</summary>
public sealed class SkinnedVisual : SurfaceVisual
{
    /// <summary>One for each of the mesh's bind poses.</summary>
    public Transform?[] Bones { get; set; } = [];

    public Transform? RootBone { get; set; }

    public override Bounds WorldBounds
    {
        get
        {
            if (Mesh is not { IsSkinned: true })
                return (Mesh?.Bounds ?? default).Transformed(Transform.WorldMatrix);

            Bounds? all = null;
            Bounds?[] boxes = Mesh.BoneBounds;
            for (int i = 0; i < boxes.Length; i++)
            {
                if (boxes[i] is not { } box)
                    continue;

                Bounds carried = BoneAt(i) is { } bone ? box.Transformed(bone.WorldMatrix) : Mesh.Bounds.Transformed(RestToWorld(i));
                all = all?.Including(carried) ?? carried;
            }

            return all ?? new Bounds(Transform.Position, Vector3.Zero);
        }
    }

    /// <summary>The matrix that takes a point of the resting mesh to where one bone now carries it.</summary>
    public Matrix4x4 RestToWorld(int bone) =>
        Mesh is not null && BoneAt(bone) is { } transform ? Mesh.BindPoses[bone] * transform.WorldMatrix : Transform.WorldMatrix;

    /// <summary>A rigid mesh in the present pose, placed relative to this object's position and rotation, but not its scale.</summary>
    public Mesh Snapshot()
    {
        Mesh posed = Mesh?.Copy() ?? new Mesh();
        if (!posed.IsSkinned)
            return posed;

        Matrix4x4 toLocal = Matrix4x4.CreateTranslation(-Transform.Position) * Matrix4x4.CreateFromQuaternion(Transform.Rotation.Inverted);
        Matrix4x4[] bones = Enumerable.Range(0, posed.BindPoses.Length).Select(bone => RestToWorld(bone) * toLocal).ToArray();
        for (int vertex = 0; vertex < posed.VertexCount; vertex++)
        {
            Matrix4x4 blended = Blend(bones, posed.Weights[vertex]);
            posed.Positions[vertex] = Vector3.Transform(posed.Positions[vertex], blended);
            if (vertex < posed.Normals.Length)
                posed.Normals[vertex] = Vector3.TransformNormal(posed.Normals[vertex], blended).Normalized;
        }

        posed.Weights = [];
        posed.BindPoses = [];
        return posed;
    }

    internal Transform? BoneAt(int index) => index < Bones.Length && Bones[index].IsAlive() ? Bones[index] : null;

    internal override void AddTo(DrawList list, in Bounds bounds)
    {
        if (Mesh is null)
            return;

        var instance = new DrawInstance(Transform.WorldMatrix, Tint, Mesh.IsSkinned ? list.BoneCount : DrawInstance.NoBones);
        for (int bone = 0; Mesh.IsSkinned && bone < Mesh.BindPoses.Length; bone++)
            list.AddBone(RestToWorld(bone));

        list.AddSurface(this, Mesh, instance, bounds.Center);
    }

    private static Matrix4x4 Blend(Matrix4x4[] bones, SkinWeights weights)
    {
        Matrix4x4 sum = default;
        for (int slot = 0; slot < SkinWeights.Slots; slot++)
            sum += bones[weights[slot].Bone] * weights[slot].Share;

        return sum;
    }
}
