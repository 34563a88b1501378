using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;

/// <summary>The capability that makes an entity a balloon.</summary>
public sealed class Balloon : Capability, IAttacheable, IUpdateable
{
    [Authored] internal BalloonRig _rig = null!;

    public override string Name => "BALLOON";

    public override void Init(IInteractable initData)
    {
        base.Init(initData);
        _rig.Ended += Pop;
        _rig.Inflate();
    }

    public override void Dispose()
    {
        _rig.Ended -= Pop;
        _rig.StopListening();
        Detach();
    }

    public override void StopInteract() => Detach();

    public void AttachTo(Body body) => _rig.TieTo(body);

    void IAttacheable.AttachTo(Body body, ConfigurableJointParameters parameters)
    {
        // A balloon is tied by its own string or not at all.
    }

    public void Detach() => _rig.Untie();

    public void Update() => _rig.Follow();

    private void Pop() => Interactable.Destroy();
}
