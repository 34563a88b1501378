/*
 * Adds up one angle for each side, which the wheels on that side read. The distance a track moved
 * in the frame comes from the static track if one has registered through Follow and is active,
 * otherwise from the scrolling tracks, where a missing track counts as 0.
 */
namespace Pelloran.Ironrut;

/// <summary>Holds wheels that are only drawn, and works out how far the tracks have turned them.</summary>
public sealed class Static_Wheel_Parent_Unit : PausableUnit
{
    public float Wheel_Radius;

    private MainBody_Setting_Unit? bodyScript;
    private Static_Track_Parent_Unit? staticTrack;
    private Track_Scroll_Unit? leftScrollTrack;
    private Track_Scroll_Unit? rightScrollTrack;

    public float Left_Angle_Y { get; private set; }

    public float Right_Angle_Y { get; private set; }

    public bool Is_Visible => bodyScript is { Visible_Flag: true };

    public void Follow(Static_Track_Parent_Unit track) => staticTrack = track;

    public void Follow(Track_Scroll_Unit track) => (track.Is_Left ? ref leftScrollTrack : ref rightScrollTrack) = track;

    protected override void WhenStarted() => bodyScript = GetInParents<MainBody_Setting_Unit>();

    protected override void EachFrame()
    {
        if (!Is_Visible)
            return;

        (float left, float right) = staticTrack is { SceneObject.IsActive: true } track
            ? (track.Delta_Ang_L * track.Reference_Radius_L, track.Delta_Ang_R * track.Reference_Radius_R)
            : (TravelOf(leftScrollTrack), TravelOf(rightScrollTrack));
        // Travel is degrees times the reference radius: 10 degrees at 0.4 gives 4, which turns a
        // wheel of radius 0.2 by 20 degrees. Wheel_Radius must not be 0.
        Left_Angle_Y = (Left_Angle_Y - left / Wheel_Radius) % 360f;
        Right_Angle_Y = (Right_Angle_Y - right / Wheel_Radius) % 360f;
    }

    private static float TravelOf(Track_Scroll_Unit? track) => track is null ? 0f : track.Delta_Ang * track.Reference_Radius;
}
