/*
 * Binds the player to one vehicle and, with it, each part in InitializeObjects. Initialize lets
 * the base class drop the old vehicle through Uninitialize, then gives the parts, the player flag
 * and the listener to the new one. EnterInCar and ExitFromCar wrap that pair for a player who may
 * get out.
 */
namespace Kestrow;

/// <summary>The kit's player: binds its input, camera and display to one vehicle together.</summary>
public sealed class PlayerController : InitializePlayer
{
    public List<InitializePlayer> InitializeObjects = [];
    public bool NeedAddAudiolistinerToCar = true;

    static PlayerController() => Runtime.OnReset(static () => Instance = null);

    /// <summary>Raised with the car that was left.</summary>
    public event Action<CarController>? OnExitAction;

    public static PlayerController? Instance { get => field.IfAlive(); private set; }

    /// <summary>
    /// Set by EnterInCar alone: a player bound only through Initialize, as GameController does it,
    /// cannot use ExitFromCar.
    /// </summary>
    public bool CanExitFromCar { get; private set; }

    internal static PlayerController TemplateForPlatform =>
        GameSettings.IsMobilePlatform ? B.ResourcesSettings.PlayerControllerPrefab_ForMobile : B.ResourcesSettings.PlayerControllerPrefab;

    public static PlayerController GetOrCreatePlayerController() => Instance ?? TemplateForPlatform.Instantiate();

    public override bool Initialize(VehicleController? vehicle)
    {
        if (!base.Initialize(vehicle))
        {
            SceneObject.Destroy();
            return false;
        }

        InitializeObjects.ForEach(part => part.Initialize(vehicle));
        vehicle!.IsPlayerVehicle = true;
        if (NeedAddAudiolistinerToCar)
            Car?.VehicleSFX?.AddStudioListiner();

        return true;
    }

    /// <summary>
    /// Car and Vehicle are used first, because the base call sets them to null.
    /// </summary>
    public override void Uninitialize()
    {
        if (NeedAddAudiolistinerToCar)
            Car?.VehicleSFX?.RemoveStudioListiner();

        Car?.StopEngine();
        Vehicle?.IsPlayerVehicle = false;
        base.Uninitialize();
        InitializeObjects.ForEach(static part => part.Uninitialize());
    }

    public void EnterInCar(CarController car) => CanExitFromCar = Initialize(car);

    public void ExitFromCar()
    {
        if (!CanExitFromCar || Car is not { } left)
            return;

        // The car is held in a local, as Car is null by the time the event is raised.
        Uninitialize();
        OnExitAction.SafeInvoke(left);
    }

    public void SetWorldPos(Transform target) => Transform.Pose = target.Pose;

    protected override void WhenCreated() => Instance = this;

    protected override void WhenDestroyed() => Vehicle?.IsPlayerVehicle = false;
}
