using Tarnwick.Engine.Rendering;

/// <summary>Gives its mesh a second set of texture coordinates, by projecting each vertex onto the side of the box that it faces.</summary>
public sealed class TestUV2 : Component
{
    public float uvScale = 1f;

    protected override void WhenCreated()
    {
        if (Get<MeshVisual>()?.Mesh is not { } mesh)
            return;

        if (mesh.Normals is [])
        {
            Log.Warning("Mesh has no normals, recalculate first.");
            mesh.ComputeNormals();
        }

        var size = Vector3.ConditionalSelect(Vector3.IsZero(mesh.Bounds.Size), Vector3.One, mesh.Bounds.Size);
        Vector3 corner = mesh.Bounds.Min;
        mesh.SecondUvs = [.. mesh.Positions.Zip(mesh.Normals, (place, normal) => Project((place - corner) / size, normal) * uvScale)];
    }

    private static Vector2 Project(Vector3 place, Vector3 normal)
    {
        var facing = Vector3.Abs(normal);
        return facing.X >= MathF.Max(facing.Y, facing.Z) ? new Vector2(place.Z, place.Y)
            : facing.Y >= facing.Z ? new Vector2(place.X, place.Z)
            : new Vector2(place.X, place.Y);
    }
}
