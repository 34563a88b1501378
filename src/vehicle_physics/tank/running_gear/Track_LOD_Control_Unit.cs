namespace Pelloran.Ironrut;

using Tarnwick.Engine.Rendering;

/// <summary>Shows the tracks of separate pieces while the tank is large on the screen, and the scrolling ones otherwise.</summary>
public sealed class Track_LOD_Control_Unit : PausableUnit
{
    public SceneObject? Static_Track;
    public SceneObject? Scroll_Track_L;
    public SceneObject? Scroll_Track_R;

    /// <summary>The height of the view at the tank's distance, in metres.</summary>
    public float Threshold = 15f;

    private MainBody_Setting_Unit? bodyScript;
    private bool tankIsNear = true;
    private int brokenTracks;

    public override void Pause(bool isPaused) => base.Pause(isPaused || brokenTracks > 0);

    public void Track_Destroyed_Linkage()
    {
        brokenTracks++;
        IsEnabled = false;
        Show(isNear: true);
    }

    // Hidden pieces would not hear of the second repair.
    public void Track_Repaired_Linkage() => IsEnabled = --brokenTracks <= 0;

    protected override void WhenStarted()
    {
        if (Static_Track is null || Scroll_Track_L is null || Scroll_Track_R is null)
        {
            Log.Warning("Track LOD system cannot work, because the tracks are not assigned.");
            DestroyComponent();
            return;
        }

        bodyScript = Get<MainBody_Setting_Unit>();
    }

    // After the updates, so that the pieces have started, and measured their wheels at rest, before they are hidden.
    protected override void AfterUpdates()
    {
        if (Camera.Main is not { } view || bodyScript is null)
            return;

        float distance = Vector3.Distance(Transform.Position, view.Transform.Position);
        float frustumHeight = 2f * distance * MathF.Tan(view.FieldOfView / 2f * Maths.DegreesToRadians);
        Show(frustumHeight == Threshold ? tankIsNear : frustumHeight < Threshold);
    }

    private void Show(bool isNear)
    {
        tankIsNear = isNear;
        Static_Track?.SetActive(isNear);
        Scroll_Track_L?.SetActive(!isNear);
        Scroll_Track_R?.SetActive(!isNear);
    }
}
