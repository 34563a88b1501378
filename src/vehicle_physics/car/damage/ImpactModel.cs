namespace Kestrow;

using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>
/// Turns a vehicle's collisions into blows, and works a few of them off in each step: they dent its meshes and hurt, shift and
/// loosen its pieces. It sits beside the vehicle's body.
/// </summary>
public abstract partial class ImpactModel : Component
{
    protected const float ImpulseScale = 0.001f;

    /// <summary>Things lighter than this share of the vehicle hit more softly.</summary>
    private const float LightMassShare = 0.1f;

    public float DamageFactor = 1f;

    /// <summary>No blow is stronger than this.</summary>
    public float MaxCollisionMagnitude = 50f;

    public float MaxImpulseMagnitude = 35f;

    /// <summary>The radius of the dent that the strongest blow makes.</summary>
    public float MaxDeformRadiusInMaxMag = 3f;

    public float DeformMultiplier = 0.3f;

    /// <summary>The strength of a blow over the square of the distance, as a share of the square of its radius.</summary>
    public Curve DamageDistanceCurve = Curve.Linear((0f, 1f), (1f, 0f));

    /// <summary>The points taken from one collision, and the blows worked off in one step.</summary>
    public int MaxContactPoints = 3;

    public int MaxDamageQueueCount = 200;
    public bool UseNoise = true;
    public int NoiseSize = 10;
    public bool CalculateNormals = true;
    public List<MeshVisual> IgnoreDeformMeshes = [];
    public List<MeshCollider> IgnoreDeformColliders = [];

    /// <summary>Nothing below these is dented.</summary>
    public List<Transform> IgnoreFindInChildsMeshesAndColliders = [];

    private readonly Queue<(DamageData Blow, bool IsSqueeze)> _damageQueue = [];

    public Vector3 LocalCenterPoint { get; private set; }

    public Vector3 CenterPoint => Transform.PointToWorld(LocalCenterPoint);

    public IReadOnlyList<DamageMeshData> DamageableMeshes => _meshes;

    protected Body RB => field ??= Require<Body>();

    protected List<DetachableObject> DetachableObjects { get; private set; } = [];

    protected List<MoveableDO> MoveObjects { get; private set; } = [];

    protected List<DamageableObjectData> DamageableObjects { get; private set; } = [];

    /// <summary>Works off as many of the waiting blows as one step allows.</summary>
    public void ChecDamageQueue()
    {
        if (_damageQueue.Count == 0)
            return;

        for (int taken = 0; taken < MaxContactPoints && _damageQueue.TryDequeue(out (DamageData Blow, bool IsSqueeze) next); taken++)
        {
            if (TryStrike(next.Blow))
                WhenStruck(next.Blow, next.IsSqueeze);
        }

        FinalizeDamage();
    }

    /// <summary>Shows the dents, and deals each piece the hardest of its blows.</summary>
    public void FinalizeDamage()
    {
        foreach (DamageMeshData mesh in _meshes)
            mesh.Show(CalculateNormals);

        foreach (DamageableObjectData piece in DamageableObjects)
            piece.ApplyDamage();
    }

    /// <summary>Takes over another's tuning, but not what it ignores.</summary>
    public virtual void CopySettings(ImpactModel otherController)
    {
        DamageFactor = otherController.DamageFactor;
        MaxCollisionMagnitude = otherController.MaxCollisionMagnitude;
        MaxImpulseMagnitude = otherController.MaxImpulseMagnitude;
        MaxDeformRadiusInMaxMag = otherController.MaxDeformRadiusInMaxMag;
        DeformMultiplier = otherController.DeformMultiplier;
        DamageDistanceCurve = otherController.DamageDistanceCurve;
        MaxContactPoints = otherController.MaxContactPoints;
        MaxDamageQueueCount = otherController.MaxDamageQueueCount;
        UseNoise = otherController.UseNoise;
        NoiseSize = otherController.NoiseSize;
        CalculateNormals = otherController.CalculateNormals;
    }

    protected override void WhenStarted()
    {
        FindMeshes();
        DetachableObjects = GetAllInChildren<DetachableObject>();
        MoveObjects = GetAllInChildren<MoveableDO>(includeInactive: true);
        DamageableObjects = [.. GetAllInChildren<DamageableObject>().Select(piece => new DamageableObjectData(piece))];
    }

    protected override void EachPhysicsStep() => ChecDamageQueue();

    protected void Enqueue(DamageData blow, bool isSqueeze = false) => _damageQueue.Enqueue((blow, isSqueeze));

    /// <summary>Queues a blow for each of a collision's first points. Those of a new collision are worked off at once.</summary>
    protected void TakeCollision(Contact contact, bool isLasting)
    {
        float speed = contact.RelativeVelocity.Length();
        float squeeze = isLasting ? MathF.Min(contact.Impulse.Length() * ImpulseScale, MaxImpulseMagnitude) : 0f;
        if (_damageQueue.Count > MaxDamageQueueCount || MathF.Max(speed, squeeze) * DamageFactor <= 1f)
            return;

        int count = Math.Min(contact.PointCount, MaxContactPoints);
        for (int index = 0; index < count; index++)
        {
            ContactPoint point = contact[index];
            Vector3 normal = squeeze > speed ? contact.Impulse.Normalized : point.Normal;
            Vector3 force = squeeze > speed ? normal * squeeze : contact.RelativeVelocity;
            float inwards = isLasting && Vector3.Dot(force, point.Point - CenterPoint) > 0f ? -1f : 1f;
            Enqueue(new DamageData(point.Point, force * inwards, normal * inwards, MassFactorOf(contact.Body), 1f / count), isLasting);
        }

        Trace(squeeze > speed ? "impuls " : "relativeVelocity ", MathF.Max(speed, squeeze));
        if (!isLasting)
            ChecDamageQueue();
    }

    /// <summary>Runs for each blow that was square enough to do anything.</summary>
    protected abstract void WhenStruck(DamageData blow, bool isSqueeze);

    /// <summary>Hears what becomes of each collision and blow, for tuning.</summary>
    protected virtual void Trace(string line, float? value = null)
    {
    }

    private float MassFactorOf(Body? other)
    {
        float share = other is { IsKinematic: false } ? other.Mass / RB.Mass : 1f;
        return share <= LightMassShare ? MathF.Sqrt(share) : 1f;
    }
}
