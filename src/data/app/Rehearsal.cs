namespace Tarnwick.Data.App;

using CodeBase.Gameplay.GameplayControllers;
using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Installers;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Windows;
using Tarnwick.Engine.Injection;

/// <summary>
/// Finds the time for the <see cref="RehearsalSteps"/>: a little in each frame of the main menu, and what is left while the first
/// location or editor loads. Play never begins before they are all done.
/// </summary>
internal sealed class Rehearsal : Component
{
    /// <summary>A location stays covered for a fixed time, whatever is done meanwhile. The last frames of it are left for the shaders.</summary>
    private const float CoveredSeconds = PlayerManagerInstaller.SecondsBeforeBody + SandboxUnfade.CoverSeconds - 5 * Clock.LongestFrame;

    /// <summary>Taken in the frame that loads the menu, so that a player who clicks at once does not leave everything to the location.</summary>
    private static readonly TimeSpan HeadStart = TimeSpan.FromMilliseconds(200);

    private static readonly TimeSpan BusyMenuFrame = TimeSpan.FromMilliseconds(6);

    /// <summary>With its drawing, such a frame is still short enough for the clock to count all of it.</summary>
    private static readonly TimeSpan BusyCoveredFrame = TimeSpan.FromSeconds(Clock.LongestFrame / 2);

    private readonly RehearsalSteps _steps = new();
    private bool _hasSeenMenu;
    private float _coveredFor;

    protected override void WhenCreated() => RehearsalSteps.StartOnOtherThreads();

    protected override void AfterUpdates()
    {
        Container scene = SceneDirector.SceneContainer;
        if (scene.Has<EntityFactory>())
            WorkWhileLoading(isCovered: scene.TryResolve<UIService>()?.GetWindow<UILoadingWindow>() is not null);
        else if (scene.Resolve<GameScenesService>().ActiveScene is { SceneTag: SceneTag.MainMenu })
            WorkInMenu();
    }

    private void WorkInMenu()
    {
        if (!_hasSeenMenu)
        {
            RehearsalSteps.RehearseMenuPictures();
            WorkUntil(FrameLoop.TimeSpent + HeadStart);
        }
        else if (!PictureStudio.IsBusy)
        {
            WorkUntil(BusyMenuFrame);
        }

        _hasSeenMenu = true;
    }

    private void WorkWhileLoading(bool isCovered)
    {
        _coveredFor += Clock.DeltaTime;
        WorkUntil(isCovered && _coveredFor < CoveredSeconds ? BusyCoveredFrame : TimeSpan.MaxValue);
        if (!_steps.AreDone)
            return;

        IsEnabled = false;
        _steps.Finish();
    }

    private void WorkUntil(TimeSpan frameLength)
    {
        while (!_steps.AreDone && HasTime(frameLength))
            _steps.DoNext();
    }

    /// <summary>A seeded run must not go by the wall clock. It is like a machine so slow that all is left to the last moment.</summary>
    private static bool HasTime(TimeSpan frameLength) =>
        Runtime.IsDeterministic ? frameLength == TimeSpan.MaxValue : FrameLoop.TimeSpent < frameLength;
}
