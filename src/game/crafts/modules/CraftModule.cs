namespace CodeBase.Gameplay.Crafts;

using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Physics;

/// <summary>What all the working parts of a craft have in common.</summary>
public abstract class CraftModule : InteractableObject, IConnectableModule
{
    [Authored] internal AxisJoint? _joint;

    public ConfigurableJointParameters ConnectParameters { get; set; } = null!;

    public ConnectionAnchor ConnectionAnchor { get; set; }

    public Axis AlighAxis { get; set; } = Axis.Y;

    public bool FixedWeight { get; set; }

    public override Body Rigidbody => base.Rigidbody!;

    /// <summary>The joint that holds the module on. It is looked up when needed, as a loose module may be welded later.</summary>
    protected AxisJoint? Mount => _joint = _joint.IfAlive() ?? Get<AxisJoint>();
}
