/*
 * Hides detachable parts near a hard enough contact, and eases the listed meshes back to the
 * vertex positions copied at the start. An accepted contact clears _isRepaired, which gives a
 * repair something to do again. The repair then runs frame by frame until EaseBack reports each
 * mesh whole. It works on the meshes and their colliders only and does not switch hidden parts on.
 */
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>The first crash model: a collision hides the parts near it, and R eases the meshes back to their first shape.</summary>
public sealed class VehicleDeforming : Component
{
    public VehicleDetachablePart[] vehicleDetachableParts = [];
    public MeshVisual[] meshFilters = [];

    /// <summary>One for each of <see cref="meshFilters"/>, or none.</summary>
    public MeshCollider?[] colliders = [];

    public float detachRadius = 0.5f;
    public float minVelocity = 2f;
    public float delayTimeDeform = 0.1f;
    public float minVertsDistanceToRestore = 0.002f;
    public float vertsRestoreSpeed = 2f;

    private Vector3[][] _originalVertices = [];
    private float _nextTimeDeform;
    private bool _isRepairing;
    private bool _isRepaired;

    protected override void WhenStarted()
    {
        // ToArray takes a copy, so easing the live positions later leaves the reference shape
        // alone.
        _originalVertices = [.. meshFilters.Select(visual => visual.OwnMesh().Positions.ToArray())];
        foreach (MeshVisual visual in meshFilters)
        {
            Mesh mesh = visual.OwnMesh();
            mesh.Colors = [.. Enumerable.Repeat(Pixel.White, mesh.VertexCount)];
            Log.Info($"{visual.SceneObject.Name} {mesh.Colors.Length}");
        }
    }

    protected override void EachFrame()
    {
        _isRepairing |= Keyboard.WentDown(Key.R);
        if (!_isRepairing || _isRepaired)
            return;

        // Starts true and is combined with each mesh's answer, so one mesh still out of shape
        // keeps the repair going. The &= does not short-circuit, so the meshes after that one are
        // eased in the same frame too.
        _isRepaired = true;
        for (int index = 0; index < meshFilters.Length; index++)
            _isRepaired &= EaseBack(index);

        _isRepairing = !_isRepaired;
    }

    protected override void WhenContactBegins(Contact contact)
    {
        // With the defaults, a contact accepted at 10 s shuts out others up to and including 10.1
        // s, and a relative speed of exactly 2 is still too slow.
        if (Clock.Time <= _nextTimeDeform || contact.RelativeVelocity.Length() <= minVelocity)
            return;

        _isRepaired = false;
        _nextTimeDeform = Clock.Time + delayTimeDeform;
        foreach (VehicleDetachablePart part in vehicleDetachableParts)
        {
            if (Vector3.Distance(part.Transform.Position, contact.Point) < detachRadius)
                part.Detach();
        }
    }

    /// <summary>Says whether the mesh is back in shape.</summary>
    private bool EaseBack(int index)
    {
        (Mesh mesh, Vector3[] original) = (meshFilters[index].OwnMesh(), _originalVertices[index]);
        bool isWhole = true;
        for (int vertex = 0; vertex < original.Length; vertex++)
        {
            // Each step covers a share of the remaining gap: at 0.02 s a frame and speed 2, that
            // is 4 percent. The gap shrinks ever more slowly, so the mesh counts as whole within a
            // tolerance, not on equality.
            mesh.Positions[vertex] = Maths.Lerp(mesh.Positions[vertex], original[vertex], Clock.DeltaTime * vertsRestoreSpeed);
            isWhole &= Vector3.Distance(mesh.Positions[vertex], original[vertex]) <= minVertsDistanceToRestore;
        }

        mesh.ComputeNormals();
        // A colliders array that is shorter than meshFilters, or has an empty slot here, just
        // skips this step.
        colliders.ElementAtOrDefault(index)?.Mesh = mesh;
        return isWhole;
    }
}
