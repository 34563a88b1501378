namespace _Tarnwick._0._CodeBase.UI.Core;

/// <summary>Shows objects a while after it is enabled, and hides them when it is disabled.</summary>
public sealed class ActivateObjectAfterTime : Component
{
    [Authored] internal List<SceneObject> _objectsToActivate = [];

    /// <summary>In game seconds.</summary>
    [Authored] internal float _timeToActivate = 1f;

    private Routine? _waiting;

    protected override void WhenEnabled() => _waiting = StartRoutine(ActivateLater());

    protected override void WhenDisabled()
    {
        _waiting?.Stop();
        _objectsToActivate.ForEach(shown => shown.IfAlive()?.SetActive(false));
    }

    private IEnumerator<Wait> ActivateLater()
    {
        yield return Wait.Seconds(_timeToActivate);
        _objectsToActivate.ForEach(hidden => hidden.SetActive(true));
    }
}
