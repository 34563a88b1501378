/*
 * Keeps a physics joint alive exactly as long as this entity and both its ends. Init stores the
 * ends, builds the joint and subscribes to the ends' events; destruction, detachment or demolition
 * of either one leads to DestroySelf. Disabling drops the subscriptions and enabling restores
 * them, while physics steps move the entity to the middle of its ends. Subclasses extend
 * CreateJoint for their own joint settings and visuals.
 */
using CodeBase.Gameplay.Entities.Building;
using Tarnwick.Engine.Physics;
using Entity = Core.Systems.InteractableSystem.InteractableObject;
using Humanoid = Core.Systems.InteractableSystem.Humanoid;

/// <summary>A joint between two entities that is an entity itself. It stays between its ends, and goes when either of them does.</summary>
public class PhysicalConnection : Entity, IDestroyable
{
    [Authored] private ConnectPoint[] _ends = [];

    public ConnectPoint FirstConnectPoint => _ends[0];

    public ConnectPoint SecondConnectPoint => _ends[1];

    [field: Authored]
    public PhysicalConnectionParameters PhysicalConnectionParameters { get; private set; } = null!;

    /// <summary>On the first end's body.</summary>
    [field: Authored]
    protected AxisJoint Joint { get; private set; } = null!;

    /// <summary>
    /// The length is tested first because the connect points index _ends, which is empty until
    /// Init.
    /// </summary>
    protected bool HasEnds => _ends.Length > 0 && FirstConnectPoint.Rigidbody.IsAlive() && SecondConnectPoint.Rigidbody.IsAlive();

    /// <summary>From the second end to the first.</summary>
    protected Vector3 Span => FirstConnectPoint.WorldConnectPoint - SecondConnectPoint.WorldConnectPoint;

    /// <summary>Half-way between the ends, looking at the first.</summary>
    protected Pose Middle => new(SecondConnectPoint.WorldConnectPoint + Span / 2f, Quaternion.Looking(Span));

    public void Init(ConnectPoint first, ConnectPoint second, PhysicalConnectionParameters parameters)
    {
        // The ends and parameters are set before CreateJoint and Listen, which read them.
        _ends = [first, second];
        PhysicalConnectionParameters = parameters;
        foreach (ConnectPoint end in _ends)
            (end.Rigidbody.GetInParents<Entity>() as Humanoid)?.LoseBalance(true);

        CreateJoint();
        Listen();
    }

    public override void DestroySelf(float time = 0f)
    {
        // Immediate destruction unsubscribes first, so that events from the ends cannot call back
        // into it. A delayed one keeps listening, and an end that goes in the meantime still
        // destroys the connection at once.
        if (time == 0f)
            StopListening();

        base.DestroySelf(time);
    }

    void IDestroyable.DestroySelf() => DestroySelf();

    protected virtual void CreateJoint()
    {
        Joint = FirstConnectPoint.Rigidbody.SceneObject.Add<AxisJoint>();
        PhysicalConnectionParameters.ConfigurableJointParameters.ApplyParametersToJoint(Joint);
        // The limit is the distance at the moment of joining: ends 3 units apart get a reach of 3.
        Joint.Reach = new AxisLimit(Span.Length());
        Joint.Anchor = FirstConnectPoint.LocalConnectPoint;
        if (!Joint.FindsConnectedAnchor)
            Joint.ConnectedAnchor = SecondConnectPoint.LocalConnectPoint;

        Joint.ConnectedBody = SecondConnectPoint.Rigidbody;
        // With a humanoid at either end the preset's turning limits are overridden, so this must
        // follow applying the parameters.
        if (Array.Exists(_ends, end => end.InteractableObject is Humanoid))
            Joint.TurnX = Joint.TurnY = Joint.TurnZ = AxisFreedom.Free;
    }

    protected override void WhenEnabled() => Listen();

    protected override void EachPhysicsStep()
    {
        if (HasEnds)
            Transform.Position = Middle.Position;
    }

    protected override void WhenDisabled() => StopListening();

    /// <summary>
    /// The joint sits on the first end's body, not on this object, and would outlive the connection
    /// if it were not removed here.
    /// </summary>
    protected override void WhenDestroyed() => Joint.IfAlive()?.DestroyComponent();

    private void Listen()
    {
        // Init and WhenEnabled both come here, so old handlers are removed first to keep one
        // subscription per end.
        StopListening();
        foreach (Entity entity in _ends.Select(end => end.InteractableObject))
        {
            entity.Destroyed += EndOnDestroyed;
            (entity as IDetachable)?.DetachSignal += EndOnDetached;
            (entity as IDemolishionable)?.OnDemolished += EndOnDemolished;
        }
    }

    private void StopListening()
    {
        foreach (Entity entity in _ends.Select(end => end.InteractableObject))
        {
            entity.Destroyed -= EndOnDestroyed;
            (entity as IDetachable)?.DetachSignal -= EndOnDetached;
            (entity as IDemolishionable)?.OnDemolished -= EndOnDemolished;
        }
    }

    private void EndOnDestroyed(Entity entity)
    {
        Log.Info($"Interactable Object Destroyed: {entity.SceneObject.Name}");
        DestroySelf();
    }

    private void EndOnDetached(IDetachable part, DetachType type) => DestroySelf();

    private void EndOnDemolished() => DestroySelf();
}
