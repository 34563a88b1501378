/*
 * Passes a vehicle's contacts to the inherited impact model and undoes the damage on request.
 * Contacts that begin and contacts that last both go through OnCollision, told apart by a flag,
 * and WhenStruck announces a blow through OnDamageAction. RestoreCar repairs either within the one
 * call or as a routine spread over frames; both ways put back detachable pieces, moved pieces,
 * mesh shape and health. It writes back the mass recorded in WhenStarted, so that must have run
 * first.
 */
namespace Kestrow;

using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>The kit's own impact model. It is also squeezed by lasting contacts, and it can repair the vehicle.</summary>
public sealed class VehicleDamageController : ImpactModel
{
    private const float RestoreLift = 1f;
    private const float PauseBetweenPieces = 0.1f;

    /// <summary>Whether a repair also lifts and levels the vehicle.</summary>
    public bool MoveCarWhileRestoring = true;

    public bool SmoothMeshRestore = true;
    /// <summary>
    /// Turns repair progress into the blend between dented and whole. Its slopes are negative at
    /// both ends, so the blend dips below 0 at first and passes 1 before it settles.
    /// </summary>
    public Curve SmoothRestoreCurve = new(new CurveKey(0f, 0f, -0.8f, -0.8f), new CurveKey(1f, 1f, -1.4f, -1.4f));
    /// <summary>
    /// Progress gained per second, which must be above 0 for the repair loops to end. At 2 the
    /// dents take about 0.5 seconds, and the lift, which runs at double rate, about 0.25.
    /// </summary>
    public float SmoothRestoreSpeed = 2f;
    public bool EnableLogAndGizmo;

    private float _initialMass;

    public event Action<DamageData>? OnDamageAction;

    protected override Color DentMark => Color.Black;

    /// <summary>
    /// Worked out from the body's present pose at each read, so reading it again after a move would
    /// add a second lift. Only the heading is kept, which sets an overturned vehicle upright.
    /// </summary>
    private Pose LiftedPose => new(RB.Position + Vector3.Up * RestoreLift, Quaternion.Around(Vector3.Up, RB.Rotation.Angles.Y));

    public void OnCollision(Contact collision, bool fromStayCollistion) => TakeCollision(collision, fromStayCollistion);

    public void AddDamageToQueue(DamageData data) => Enqueue(data);

    public void RestoreCar()
    {
        // Ends a repair that is still running, so that two do not move the body and the vertices
        // at once.
        StopAllRoutines();
        // Comes before the pieces are restored: one with a LooseForce of 0 comes loose again at
        // once and takes its mass off the body anew.
        RB.Mass = _initialMass;
        if (SmoothMeshRestore)
        {
            StartRoutine(RestoreSmoothly());
            return;
        }

        if (MoveCarWhileRestoring)
            Transform.Pose = LiftedPose;

        DetachableObjects.ForEach(piece => piece.IfAlive()?.RestoreObject());
        RestoreShapeAndHealth();
        MoveObjects.ForEach(piece => piece.IfAlive()?.RestoreObject());
    }

    public override void CopySettings(ImpactModel otherController)
    {
        base.CopySettings(otherController);
        // Another kind of impact model has only the shared settings to give.
        if (otherController is not VehicleDamageController other)
            return;

        MoveCarWhileRestoring = other.MoveCarWhileRestoring;
        SmoothMeshRestore = other.SmoothMeshRestore;
        SmoothRestoreSpeed = other.SmoothRestoreSpeed;
        // Builds a new curve from the same keys, so that the two controllers do not share one
        // Curve object.
        SmoothRestoreCurve = new Curve([.. other.SmoothRestoreCurve.Keys]);
    }

    protected override void WhenStarted()
    {
        _initialMass = RB.Mass;
        base.WhenStarted();
        Log.Info($"{SceneObject.Name} {GetAllInChildren<SkinnedVisual>().Count}");
        if (!FindVisuals().Any())
            Log.Error("DeformMeshes not found (Maybe the 'Read/Write Enabled' checkbox is disabled)");
    }

    protected override void WhenContactBegins(Contact contact) => OnCollision(contact, fromStayCollistion: false);

    protected override void WhileInContact(Contact contact) => OnCollision(contact, fromStayCollistion: true);

    protected override IEnumerable<SurfaceVisual> FindVisuals() => GetAllInChildren<SurfaceVisual>();

    protected override void WhenStruck(DamageData blow, bool isSqueeze) => OnDamageAction.SafeInvoke(blow);

    protected override void Trace(string line, float? value = null)
    {
        if (EnableLogAndGizmo)
            Log.Info($"{line}{value}");
    }

    private IEnumerator<Wait> RestoreSmoothly()
    {
        RB.Velocity = RB.AngularVelocity = Vector3.Zero;
        if (MoveCarWhileRestoring)
            yield return Wait.For(Lift());

        foreach (DetachableObject piece in DetachableObjects)
        {
            // Only a piece that had come off is waited for, so three of them add about 0.3 seconds
            // and the rest return without delay.
            if (piece.IsDetached)
                yield return Wait.Seconds(PauseBetweenPieces);

            piece.IfAlive()?.RestoreObject();
        }

        MoveObjects.ForEach(piece => piece.IfAlive()?.RestoreObject());
        yield return Wait.For(BeatOutDents());
        // Health comes back only now, after the dents have been beaten out.
        RestoreShapeAndHealth();
        // Hands the body back to physics, as Lift leaves it kinematic for the whole of the repair.
        RB.IsKinematic = false;
    }

    private IEnumerator<Wait> Lift()
    {
        // While kinematic, the body is moved by MoveTo alone, and gravity does not pull against
        // the lift.
        RB.IsKinematic = true;
        (Pose start, Pose end) = (new Pose(RB.Position, RB.Rotation), LiftedPose);
        for (float progress = 0f; progress < 1f;)
        {
            yield return Wait.PhysicsStep;
            progress += Clock.Step * SmoothRestoreSpeed * 2f;
            RB.MoveTo(Maths.Lerp(start.Position, end.Position, progress), Maths.Slerp(start.Rotation, end.Rotation, progress));
        }
    }

    private IEnumerator<Wait> BeatOutDents()
    {
        // Copies the vertices as they are now, because Dent changes them during the loop and each
        // blend must start from the same place. With no mesh dented, the loop still runs its full
        // time.
        List<(DamageMeshData Mesh, Vector3[] Start)> dented =
            [.. DamageableMeshes.Where(mesh => !mesh.Verts.SequenceEqual(mesh.InitialVerts)).Select(mesh => (mesh, mesh.Verts.ToArray()))];
        for (float progress = 0f; progress < 1f;)
        {
            progress += Clock.DeltaTime * SmoothRestoreSpeed;
            float blend = SmoothRestoreCurve.Evaluate(progress);
            foreach ((DamageMeshData mesh, Vector3[] start) in dented)
            {
                for (int vertex = 0; vertex < start.Length; vertex++)
                {
                    // Vertices already in place are passed over, so Dent does not mark them. The
                    // blend is unclamped to keep the curve's values below 0 and above 1.
                    if (start[vertex] != mesh.InitialVerts[vertex])
                        mesh.Dent(vertex, Maths.LerpUnclamped(start[vertex], mesh.InitialVerts[vertex], blend), DentMark);
                }

                mesh.Show(calculateNormals: false);
            }

            yield return Wait.NextFrame;
        }
    }

    private void RestoreShapeAndHealth()
    {
        foreach (DamageMeshData mesh in DamageableMeshes)
            mesh.Restore();

        DamageableObjects.ForEach(piece => piece.DamageableObject.IfAlive()?.RestoreObject());
    }
}
