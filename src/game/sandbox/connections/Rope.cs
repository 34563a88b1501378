using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>A line that keeps two bodies from getting further apart. Tools find it by the trigger along it.</summary>
public class Rope : PhysicalConnection
{
    [Authored] internal LineVisual _lineRenderer = null!;
    [Authored] internal CapsuleCollider _trigger = null!;

    protected override void CreateJoint()
    {
        base.CreateJoint();

        // A tool may highlight or aim at the rope before its first step.
        EachPhysicsStep();
        EachFrame();
    }

    protected override void EachPhysicsStep()
    {
        if (!HasEnds)
            return;

        Transform.Pose = Middle;
        _trigger.Height = Span.Length();
    }

    protected override void EachFrame()
    {
        if (!HasEnds)
            return;

        _lineRenderer.Points[0] = FirstConnectPoint.WorldConnectPoint;
        _lineRenderer.Points[1] = SecondConnectPoint.WorldConnectPoint;
    }
}
