/*
 * Seats the player in one car of the scene, and lets the player change car, restart or alter the
 * speed of time. At the start it gathers start points and vehicles, picks or spawns a car, and has
 * UpdateSelectedCars bind the player object to it. SetNextCar takes the same path, so PlayerCar1
 * must be set before UpdateSelectedCars runs.
 */
namespace Kestrow;

using Tarnwick.Engine.UI;

/// <summary>Runs a scene of the kit's own: seats the player, and lets them change cars, start again and slow time down.</summary>
public sealed class GameController : Singleton<GameController>
{
    public const string StartTag = "Respawn";

    private const float SlowestTime = 0.1f;
    private const float FastestTime = 2f;
    private const int TimeScaleDigits = 4;

    public Label? TimeScaleText;
    public Transform[] StartPositions = [];
    public List<CarController> AllCars = [];
    public InitializePlayer? Player1;
    public CarController? PlayerCar1;

    public List<VehicleController> AllVehicles { get; private set; } = [];

    /// <summary>The renderer and the mixer serve one view, so there is only ever a first player.</summary>
    public bool SplitScreen => false;

    public void SetNextCar()
    {
        AllCars.RemoveAll(static car => !car.IsAlive());
        if (AllCars.Count == 0)
            return;

        PlayerCar1.IfAlive()?.VehicleSFX?.RemoveStudioListiner();
        // IndexOf gives -1 for a car that is gone or unset, and the choice then falls on index 0.
        // From the last of three cars it wraps: (2 + 1) % 3 = 0.
        PlayerCar1 = AllCars[(AllCars.IndexOf(PlayerCar1!) + 1) % AllCars.Count];
        UpdateSelectedCars();
    }

    public void RestartScene()
    {
        if (SceneDirector.Current is { } scene)
            MainThread.Post(() => SceneDirector.Load(scene));
    }

    /// <summary>
    /// At 0.1, a further -0.1 rounds to 0 and is clamped back to 0.1, so this cannot stop time.
    /// </summary>
    public void ChangeTimeScale(float delta)
    {
        // Rounded, so that tenths do not add up to 0.79999995.
        Clock.Scale = Maths.Clamp(MathF.Round(Clock.Scale + delta, TimeScaleDigits), SlowestTime, FastestTime);
        TimeScaleText?.SceneObject.SetActive(!Maths.AreClose(Clock.Scale, 1f));
        TimeScaleText?.Text = $"Time scale: {Clock.Scale}";
    }

    public void UpdateSelectedCars()
    {
        if (!PlayerCar1.IsAlive())
            return;

        Player1 = Player1.IfAlive() ?? PlayerController.TemplateForPlatform.Instantiate();
        if (!Player1.Initialize(PlayerCar1))
            return;

        Player1.SceneObject.Name = $"PlayerController_{PlayerCar1.SceneObject.Name}";
        Log.Info($"Player for {PlayerCar1.SceneObject.Name} is initialized");
    }

    protected override void WhenStarted()
    {
        TimeScaleText?.SceneObject.SetActive(false);
        if (StartPositions.Length == 0)
            StartPositions = [.. Scene.FindAllTagged(StartTag).Select(start => start.Transform)];

        AllVehicles = Scene.FindAll<VehicleController>();
        // Listed cars come first and Union drops repeats, so the list's order decides both the
        // first car and the cycle.
        AllCars = [.. AllCars.Where(car => car.IsAlive()).Union(AllVehicles.OfType<CarController>())];
        PlayerCar1 = PlayerCar1.IfAlive() ?? AllCars.FirstOrDefault() ?? SpawnCar();
        UpdateSelectedCars();
    }

    private CarController? SpawnCar()
    {
        if (B.GameSettings.AvailableVehicles.OfType<CarController>().FirstOrDefault() is not { } template)
            return null;

        CarController car = StartPositions is [var start, ..]
            ? template.Instantiate(start.Position, start.Rotation) : template.Instantiate();
        // The scene was searched before this car existed, so both lists need it added here.
        AllVehicles.Add(car);
        AllCars.Add(car);
        return car;
    }
}
