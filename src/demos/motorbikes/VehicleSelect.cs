/*
 * Puts the player in charge of one bike. Each public method passes its bike, view point and menu
 * to Select, which points the camera, gauges and shortcuts at that bike, switches its input on,
 * and deactivates the other three bikes and the menu.
 */
namespace Wendleby;

/// <summary>The menu of a test ride: hands one of four bikes to the camera, the gauges and the keys, and hides the others.</summary>
public sealed class VehicleSelect : Component
{
    public SceneObject motocross = null!, moped = null!, chopper = null!, bicycle = null!;
    public Transform? motocrossRiderCamFollowPos, mopedRiderCamFollowPos, chopperRiderCamFollowPos, bicycleRiderCamFollowPos;
    public ThirdPersonCamera cameraScript = null!;
    public KeyBoardShortCuts shortCutScript = null!;
    public SceneObject canvas = null!;
    public Speedometer speedo = null!;
    public NitrousUI nitrousUI = null!;

    public void SelectMotocross() => Select(motocross, motocrossRiderCamFollowPos, menu: SceneObject);

    public void SelectMoped() => Select(moped, mopedRiderCamFollowPos, canvas);

    public void SelectChopper() => Select(chopper, chopperRiderCamFollowPos, canvas);

    public void SelectBicycle() => Select(bicycle, bicycleRiderCamFollowPos, canvas);

    private void Select(SceneObject bike, Transform? viewPoint, SceneObject menu)
    {
        // A bike without a view point of its own is followed by its root.
        cameraScript.lookAt = viewPoint ?? bike.Transform;
        speedo.controller = bike.Get<RB_Controller>();
        // The kit's bikes are built with their own input off, so none of them answers the
        // controls, nitrous included, before this.
        bike.Require<Input_Manager>().SelfInputEnabled = true;
        shortCutScript.currentBike = bike.Transform;
        nitrousUI.nitrousScript = bike.Get<NitrousManager>();
        foreach (SceneObject other in new[] { motocross, moped, chopper, bicycle }.Where(other => other != bike))
            other.SetActive(false);

        menu.SetActive(false);
    }
}
