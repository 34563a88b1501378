/*
 * Sets up the rigid body once at the start, then checks each frame whether the hull mesh is
 * visible. The first sighting sets Visible_Flag and disables this component, which ends the check;
 * without a hull mesh the flag stays false.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>Readies the hull's body, and knows whether the tank has been seen: until then its running gear is not animated.</summary>
public sealed class MainBody_Setting_Unit : Component
{
    public int SIC = 14;
    public bool Soft_Landing_Flag;
    public float Landing_Drag = 20f;
    public float Landing_Time = 1.5f;
    public Vector3 Mass_Center_Offset;

    private Visual? hull;

    /// <summary>Once set, it stays set.</summary>
    public bool Visible_Flag { get; private set; }

    protected override void WhenStarted()
    {
        Body body = Require<Body>();
        (body.SolverIterations, body.CenterOfMass) = (SIC, Mass_Center_Offset);
        SceneObject.Layer = LayerUtility.PhysicalObjectLayer;
        hull = GetInChildren<MeshVisual>();
        if (Soft_Landing_Flag)
            StartRoutine(Soft_Landing(body));
    }

    protected override void EachFrame()
    {
        Visible_Flag = hull is { IsVisible: true };
        IsEnabled = !Visible_Flag;
    }

    /// <summary>
    /// Sets the damping to Landing_Drag and freezes rotation for Landing_Time seconds, then puts
    /// the earlier damping back; rotation ends up free on all axes, whatever was frozen before.
    /// </summary>
    private IEnumerator<Wait> Soft_Landing(Body body)
    {
        float drag = body.LinearDamping;
        (body.LinearDamping, body.FrozenRotation) = (Landing_Drag, Axes.X | Axes.Y | Axes.Z);
        yield return Wait.Seconds(Landing_Time);
        (body.LinearDamping, body.FrozenRotation) = (drag, Axes.None);
    }
}
