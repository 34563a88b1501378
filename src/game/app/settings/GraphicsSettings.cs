/*
 * Steps the quality level and the target frame rate, stores both choices and announces each change
 * through a static event. Applying a level sets the drawing quality, the frame rate and, through
 * the time service, the physics step. Both options write the same host frame rate, so the one
 * applied last is in force.
 */
namespace Game.Settings;

using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.Rendering;

/// <summary>The quality level, which also sets the frame rate and the physics step, and the frame-rate options.</summary>
public sealed class GraphicsSettings : StoredSettings
{
    public const string QUALITY_LEVEL = "ID_QUALITY_LEVEL";
    public const string TARGET_FPS = "ID_PREFS_TARGET_FPS";
    public const string SHOW_FPS = "ID_SHOW_FPS";

    /// <summary>The highest level; they count from 0.</summary>
    public const int QUALITY_LEVEL_COUNT = 3;

    private const int DefaultQualityLevel = 1;

    /// <summary>-1 leaves the rate to the platform.</summary>
    private static readonly int[] fpsValues = [-1, 30, 60, 300];

    /// <summary>
    /// Indexed by quality level, so it needs an entry for each level from 0 to QUALITY_LEVEL_COUNT.
    /// </summary>
    private static readonly (int FrameRate, float Step)[] Paces = [(30, 1f / 30f), (30, 1f / 30f), (60, 0.02f), (60, 0.02f)];

    private readonly TimeService _timeService;

    static GraphicsSettings() => Runtime.OnReset(() => GraphicsSettingsChanged = null);

    public GraphicsSettings(TimeService timeService)
    {
        _timeService = timeService;
        WriteDefault(QUALITY_LEVEL, DefaultQualityLevel);
    }

    public static event Action? GraphicsSettingsChanged;

    public void Initialize() => ApplyQualityLevel(Preferences.GetInt(QUALITY_LEVEL));

    public void ApplyQualityLevel(int qualityLevel)
    {
        // Only the drawing level is clamped. A stored 7 draws at level 3 but leaves frame rate and
        // step as they were, since the table has no such entry.
        DrawingQuality.Level = Math.Clamp(qualityLevel, 0, QUALITY_LEVEL_COUNT);
        if (qualityLevel is >= 0 and <= QUALITY_LEVEL_COUNT)
        {
            Host.TargetFrameRate = Paces[qualityLevel].FrameRate;
            // Goes through the time service, which multiplies the step by the current time scale,
            // so a slowed or paused game stays so.
            _timeService.SetBaseStep(Paces[qualityLevel].Step);
        }

        Log.Info($"QUALITY_LEVEL applied: {qualityLevel}");
    }

    public void IncreaseQualityLevel() => StepQualityLevel(1);

    public void DecreaseQualityLevel() => StepQualityLevel(-1);

    public void IncreaseTargetFPS()
    {
        int current = Preferences.GetInt(TARGET_FPS);
        int index = Array.IndexOf(fpsValues, current);
        Log.Info($"CURENT FPS {current}");
        Log.Info($"FOUNDED INDEX {index}");
        // A rate missing from the table has index -1, so the step lands on entry 0. A stored 30
        // has index 1 and moves to 60.
        SetTargetFPS(index + 1);
    }

    /// <summary>A stored rate that is not in the table counts as its first entry.</summary>
    public void DecreaseTargetFPS() => SetTargetFPS(Math.Max(Array.IndexOf(fpsValues, Preferences.GetInt(TARGET_FPS)), 0) - 1);

    public bool GetShowFPSState() => IsOn(SHOW_FPS);

    public void SwitchShowFPSState()
    {
        Switch(SHOW_FPS);
        GraphicsSettingsChanged?.Invoke();
    }

    private void StepQualityLevel(int step)
    {
        // Counts from the level in force, not from the stored one, which may be out of range.
        int level = MathExtentions.Repeat(DrawingQuality.Level + step, 0, QUALITY_LEVEL_COUNT);
        ApplyQualityLevel(level);
        Preferences.SetInt(QUALITY_LEVEL, level);
        GraphicsSettingsChanged?.Invoke();
    }

    private static void SetTargetFPS(int index)
    {
        Host.TargetFrameRate = fpsValues[MathExtentions.Repeat(index, 0, fpsValues.Length - 1)];
        // Stores the rate itself, not its index, because the next step looks it up by value.
        Preferences.SetInt(TARGET_FPS, Host.TargetFrameRate);
        GraphicsSettingsChanged?.Invoke();
    }
}
