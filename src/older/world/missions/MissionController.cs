/*
 * Opens the mission's windows, listens to its conditions and reports its course to analytics.
 * Construct has to run before WhenEnabled, which already uses the services. Win and Lose each send
 * their event and start End, which stops the listening, slows time for a moment and then opens the
 * closing windows. Until End has set the ended flag, losing focus or being destroyed is reported
 * as leaving.
 */
using Tarnwick.Engine.Audio;

/// <summary>Runs a mission from its HUD to its last window. The first condition that fires decides how it ends.</summary>
public sealed class MissionController : Component
{
    private const float EndingSeconds = 2f;
    private const float WonFieldOfView = 75f;
    private const float LostFieldOfView = 50f;
    private const float WonTimeValue = 0.5f;
    private const float LostTimeValue = 0.2f;

    [Authored] internal IMissionCompleteCondition _missionCompleteCondition = null!;
    [Authored] internal IMissionFailCondition[] _missionFailConditions = [];
    [Authored] internal SoundSource _source = null!;
    [Authored] internal SoundClip _failClip = null!;
    [Authored] internal SoundClip _completeClip = null!;

    private TimeService _timeService = null!;
    private IUIService _uiService = null!;
    private IStaticDataService _staticDataService = null!;
    private IAnalyticsService _analyticsService = null!;
    private IPlayer _player = null!;
    private MissionLocationEntity _mission = null!;
    private Routine? _timer;
    /// <summary>
    /// Whole seconds only, since CountSeconds adds one after each full wait: an ending after 9.7
    /// seconds reports 9.
    /// </summary>
    private int _spendedTime;
    /// <summary>
    /// Keeps ReportLeaving silent once the mission has been won or lost.
    /// </summary>
    private bool _missionEnded;

    /// <summary>
    /// The current location must be a mission, because the cast throws on any other kind.
    /// </summary>
    public void Construct(
        TimeService timeService,
        IUIService uiService,
        LocationsService locationsService,
        IStaticDataService staticDataService,
        IAnalyticsService analyticsService,
        IPlayer player)
    {
        (_timeService, _uiService, _staticDataService, _analyticsService) = (timeService, uiService, staticDataService, analyticsService);
        (_mission, _player) = ((MissionLocationEntity)locationsService.CurrentLocation!, player);
    }

    protected override void WhenEnabled()
    {
        _timer = StartRoutine(CountSeconds());
        _uiService.OpenWindow<UIUnfadeWindow>().Unawaited();
        _uiService.OpenWindow<UIMissionsMainWindow>().Unawaited();
        _uiService.OpenWindow<UICoreGameplayButtonsWindow>().Unawaited();
        _uiService.OpenWindow<UIPlayerWindow>(
            PlayerWindowParameters.HideTimeController,
            PlayerWindowParameters.HideCameraModeChangeViewButton,
            PlayerWindowParameters.HideMindControllButton).Unawaited();

        _missionCompleteCondition.MissionComplete += Win;
        Array.ForEach(_missionFailConditions, condition => condition.MissionFail += Lose);
        Host.FocusChanged += FocusChanged;
        _analyticsService.SendMissionStartEvent(_mission.MissionName);
    }

    protected override void WhenDisabled()
    {
        // End may have unsubscribed already; removing a handler that is not there does nothing.
        StopListening();
        Host.FocusChanged -= FocusChanged;
        _timer?.Stop();
    }

    protected override void WhenDestroyed() => ReportLeaving();

    private IEnumerator<Wait> CountSeconds()
    {
        while (true)
        {
            yield return Wait.RealSeconds(1f);
            _spendedTime++;
        }
    }

    private void StopListening()
    {
        _missionCompleteCondition.MissionComplete -= Win;
        Array.ForEach(_missionFailConditions, condition => condition.MissionFail -= Lose);
    }

    private void FocusChanged(bool hasFocus)
    {
        // The mission runs on after this report, so coming back needs no handling.
        if (!hasFocus)
            ReportLeaving();
    }

    private void ReportLeaving()
    {
        if (!_missionEnded)
            _analyticsService.SendMissionLeaveEvent(_mission.MissionName, _spendedTime);
    }

    private void Win()
    {
        _analyticsService.SendMissionCompleteEvent(_mission.MissionName, _spendedTime);
        // The winning sound waits for OpenNextWindow, after the slow motion, whereas Lose plays
        // its sound at once.
        StartRoutine(End(WonFieldOfView, WonTimeValue, OpenNextWindow));
    }

    private void Lose()
    {
        _analyticsService.SendMissionFailedEvent(_mission.MissionName, _spendedTime);
        Play(_failClip);
        StartRoutine(End(LostFieldOfView, LostTimeValue, () => _uiService.OpenWindow<UIMissionFailedWindow>()));
    }

    private IEnumerator<Wait> End(float fieldOfView, float timeValue, Func<Task> conclude)
    {
        _missionEnded = true;
        // Without this a second condition could fire during the slow motion and start another
        // ending.
        StopListening();
        _player.PlayerCamera.SetFieldOfView(fieldOfView);
        // This has to come before conclude, or it would close the window that conclude opens.
        _uiService.CloseAllWindows();
        _timeService.SetTimeValue(timeValue);
        // Real seconds keep the slowed time from stretching the pause: two seconds of game time at
        // 0.2 would last ten.
        yield return Wait.RealSeconds(EndingSeconds);

        _timeService.SetNormalTimeValue();
        conclude().Unawaited();
    }

    private void Play(SoundClip clip)
    {
        // Cuts off whatever the source is still playing, so the ending's sound is heard alone.
        _source.Stop();
        _source.PlayOnce(clip);
    }

    private async Task OpenNextWindow()
    {
        Play(_completeClip);
        // Read before SetState, which would make every win look like a repeated one.
        bool isFirstWin = _mission.LocationState != LocationState.Completed;
        _mission.SetState(LocationState.Completed);
        // A next mission equal to this one means that none follows, which brings up the window for
        // the end of all missions.
        await (_staticDataService.GetNextMission(_mission) == _mission
            ? _uiService.OpenWindow<UIMissionsEndedWindow>()
            : _uiService.OpenWindow<UIMissionCompletedWindow>());
        // The reward window opens only after the task of the window before it has finished, and a
        // replayed mission skips it.
        if (isFirstWin)
            await _uiService.OpenWindow<UIMissionRewardWindow>();
    }
}
