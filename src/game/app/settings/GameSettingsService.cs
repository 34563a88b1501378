/*
 * Builds the four settings groups at start-up and hands them out through its properties. Construct
 * must come before Initialize, because the graphics group keeps the time service and uses it as
 * soon as it is initialised. The properties are null until then.
 */
namespace CodeBase.Infrastructure.Services;

using Game.Settings;

/// <summary>Owns the player's settings.</summary>
public sealed class GameSettingsService : ServiceComponent
{
    private TimeService _timeService = null!;

    public GraphicsSettings GraphicsSettings { get; private set; } = null!;

    public GameplaySettings GameplaySettings { get; private set; } = null!;

    public PlayerSettings PlayerSettings { get; private set; } = null!;

    public GoreSettings GoreSettings { get; private set; } = null!;

    public void Construct(TimeService timeService) => _timeService = timeService;

    public override void Initialize()
    {
        GraphicsSettings = new GraphicsSettings(_timeService);
        GameplaySettings = new GameplaySettings();
        PlayerSettings = new PlayerSettings();
        GoreSettings = new GoreSettings();
        // Applies the stored quality before the service reports, so that whoever waits for it
        // finds the level in force.
        GraphicsSettings.Initialize();
        ReportInitialized();
    }
}
