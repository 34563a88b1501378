/*
 * Sets the link halfway between its two track pieces, in position and rotation, once the frame's
 * updates have moved them. It skips this while the tank's body, found among the parents at start,
 * is absent or not flagged visible.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Rendering;

/// <summary>A link that is drawn between two pieces of a track.</summary>
public sealed class Track_Joint_Unit : TrackSideUnit
{
    public Transform Base_Transform = null!;
    public Transform Front_Transform = null!;
    public float Joint_Offset;

    private MainBody_Setting_Unit? bodyScript;

    protected override bool VanishesWithTrack => true;

    public void Duplicated()
    {
        Get<MeshVisual>()?.IsEnabled = true;
        DestroyComponentNow();
    }

    protected override void WhenStarted() => bodyScript = GetInParents<MainBody_Setting_Unit>();

    protected override void AfterUpdates()
    {
        if (bodyScript is not { Visible_Flag: true })
            return;

        // The offset runs forward from the base piece and backward from the front one, so both
        // points move inward.
        Vector3 rear = Base_Transform.Position + Base_Transform.Forward * Joint_Offset;
        Vector3 front = Front_Transform.Position - Front_Transform.Forward * Joint_Offset;
        Transform.SetPose(Maths.Slerp(rear, front, 0.5f), Maths.Slerp(Base_Transform.Rotation, Front_Transform.Rotation, 0.5f));
    }
}
