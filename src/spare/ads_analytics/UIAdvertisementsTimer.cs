namespace CodeBase.UI;

using Tarnwick.Engine.UI;

/// <summary>A slider that runs down by itself, tied to nothing in the advertising service. It is on no template.</summary>
public sealed class UIAdvertisementsTimer : Component
{
    [Authored] internal Slider _slider = null!;
    [Authored] internal int _initialTimerValue = 180;

    private int _curentTimerValue;

    private float ShareLeft => (float)_curentTimerValue / _initialTimerValue;

    protected override void WhenEnabled() => StartRoutine(CountDown());

    private IEnumerator<Wait> CountDown()
    {
        _curentTimerValue = _initialTimerValue;
        _slider.Value = 1f;
        while (_curentTimerValue >= 1)
        {
            yield return Wait.RealSeconds(1f);
            Log.Info($"ads timer value {_curentTimerValue} {ShareLeft}");
            _curentTimerValue--;
            _slider.Value = ShareLeft;
        }
    }
}
