namespace CodeBase.Gameplay.Entities.Building;

using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using InteractableObject = Core.Systems.InteractableSystem.InteractableObject;

/// <summary>
/// A floor, wall or stair. It stands without a body until it loses its support, then falls, and breaks when it lands or is hit.
/// Each piece that goes makes its neighbours check their own support, so that a building comes down piece by piece.
/// </summary>
public partial class BuildingPart : InteractableObject, IDemolishionable
{
    private const float FallingMass = 1000f;
    private const float BurstRadius = 2f;

    [Authored] internal bool _blockDemolish;

    /// <summary>Where the support rays and the burst start.</summary>
    [Authored] internal Transform _center = null!;
    [Authored] internal SceneObject _initialPartsRoot = null!;

    /// <summary>The debris, kept hidden and copied on demolition.</summary>
    [Authored] internal SceneObject _destroyedPartsRoot = null!;
    [Authored] internal SceneObject? _buildingTriggersRoot;
    [Authored] internal float _demolishionForce = 15000f;

    /// <summary>The impulse that breaks a falling piece. Half of it breaks what the piece falls on.</summary>
    [Authored] internal float _dymanicDemolishionForce = 5f;
    [Authored] internal float _autoDestroyWhenDynamic = 6f;
    [Authored] internal SoundSource _destroyAudio = null!;
    [Authored] internal List<SoundClip> _destroyClips = [];
    [Authored] internal LayerMask _otherDemolitionFindLayerMask;

    private Body? _selfRigidBody;
    private SceneObject? _destroyedPartsRuntimeRoot;
    private Pose _initialPose;
    private Routine? _autoDestroying;

    public event Action? OnDemolished;

    public BuildType BuildType { get; set; }

    /// <summary>A floor can also hang between two others that lie on something.</summary>
    public bool IsFloor { get; set; }

    public bool IsDemolished { get; private set; }

    public bool IsDynamic { get; private set; }

    [field: NotCopied]
    public IReadOnlyList<Body> Fragments { get; private set; } = [];

    public void Demolish(bool withExplode)
    {
        if (_blockDemolish || IsDemolished)
            return;

        SceneObject debris = _destroyedPartsRuntimeRoot = _destroyedPartsRoot.Instantiate(_destroyedPartsRoot.Transform.Parent);
        _destroyWithSelf.Add(debris);
        Fragments = debris.GetAllInChildren<Body>(includeInactive: true);

        // Looked for while the piece's colliders still have their shapes in the world.
        List<BuildingPart> neighbours = FindNeighbours();
        _initialPartsRoot.SetActive(false);
        _buildingTriggersRoot?.SetActive(false);
        RemoveOwnBody();
        debris.SetActive(true);
        if (withExplode)
            debris.GetAllInChildren<Body>().ForEach(piece => Debris.Throw(piece, _demolishionForce, _center.Position, BurstRadius));

        Debris.PlayCrash(_destroyAudio, _destroyClips);
        IsDemolished = true;
        Disturb(neighbours);
        OnDemolished?.Invoke();
    }

    /// <summary>Lets the piece fall, unless something still holds it.</summary>
    public void MakeDynamic()
    {
        if (_selfRigidBody is not null || IsDemolished)
            return;

        _buildingTriggersRoot?.SetActive(false);
        if (IsFloor ? HasSupportUnderSlab() || HasSupportBySides() : HasSupportFromBelow())
            return;

        List<BuildingPart> neighbours = FindNeighbours();
        _selfRigidBody = SceneObject.Add(new Body { Mass = FallingMass, Interpolates = true });
        MoveToLayer(Layers.PhysicalObject);
        _autoDestroying?.Stop();
        _autoDestroying = StartRoutine(AutoDestroying());
        Disturb(neighbours);
        IsDynamic = true;
    }

    /// <summary>Stands the piece up again, whole, where it was enabled.</summary>
    public virtual void Restore()
    {
        _destroyedPartsRuntimeRoot.IfAlive()?.Destroy();
        _destroyedPartsRuntimeRoot = null;
        RemoveOwnBody();
        Transform.Pose = _initialPose;
        _autoDestroying?.Stop();
        ShowIntact();
        _buildingTriggersRoot?.SetActive(true);
        MoveToLayer(Layers.Floor);
        IsDemolished = IsDynamic = false;
    }

    protected override void WhenEnabled()
    {
        _initialPose = Transform.Pose;
        ShowIntact();
    }

    protected override void WhenContactBegins(Contact contact)
    {
        if (_selfRigidBody is null || contact.PointCount == 0)
            return;

        float impulse = contact[0].Impulse.Length();
        IDemolishionable? struck = contact.Collider.GetInParents<IDemolishionable>();
        if (impulse > _dymanicDemolishionForce)
            Demolish(withExplode: false);
        if (impulse > _dymanicDemolishionForce / 2f)
            struck?.Demolish(withExplode: false);
    }

    private IEnumerator<Wait> AutoDestroying()
    {
        yield return Debris.WaitAbout(_autoDestroyWhenDynamic);
        Demolish(withExplode: false);
    }

    private void ShowIntact()
    {
        _destroyedPartsRoot.SetActive(false);
        _initialPartsRoot.SetActive(true);
    }

    private void RemoveOwnBody()
    {
        _selfRigidBody?.DestroyComponentNow();
        _selfRigidBody = null;
    }

    private void MoveToLayer(int layer)
    {
        SceneObject.Layer = layer;
        foreach (Collider collider in _initialPartsRoot.GetAllInChildren<Collider>().Where(collider => !collider.IsTrigger))
            collider.SceneObject.Layer = layer;
    }
}
