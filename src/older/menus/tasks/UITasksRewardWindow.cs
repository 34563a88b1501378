/*
 * Sweeps a pointer along a slider while the window is open, and turns its place into the coins
 * that a video would bring. The base class wires the buttons, reads the amount at the press and
 * pays once. It calls back into WhenPaid, where the task itself is rewarded and reported.
 */
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.Tweens;

/// <summary>Rewards the task that is its parameter. What a video brings depends on where a sweeping pointer is caught.</summary>
public sealed class UITasksRewardWindow : CoinRewardWindow
{
    internal const float BestUpTo = 0.125f;
    internal const float GoodUpTo = 0.38f;

    [Authored] internal Slider _slider = null!;
    [Authored] internal Label _rewardValue = null!;

    /// <summary>The seconds of one sweep.</summary>
    [Authored] internal float _rouletteSpeed = 0.1f;

    private IGameplayTasksService _gameplayTasksService = null!;
    private GameplayTask _gameplayTask = null!;
    private Tween? sequence;

    protected override int UsualReward => 40;

    protected override int MultipliedReward => AmountAt(_slider.Value);

    public void Construct(IGameplayTasksService gameplayTasksService) => _gameplayTasksService = gameplayTasksService;

    /// <summary>
    /// A pointer at 0.05 gives 160, one at 0.2 gives 120 and one at 0.5 gives 80.
    /// </summary>
    internal static int AmountAt(float pointer) => pointer switch
    {
        < BestUpTo => 160,
        > BestUpTo and < GoodUpTo => 120,
        _ => 80,
    };

    protected override void WhenOpening(object?[] parameters)
    {
        // Checked before the base class wires the buttons, so that an opening without a task fails
        // before anything can be paid.
        _gameplayTask = parameters.FirstOrDefault() as GameplayTask ?? throw new ArgumentException("There is no task to reward.");
        base.WhenOpening(parameters);
        ActivateRoulette();
        UndoWhenClosed(DeactivateRoulette);
    }

    protected override void WhenPaid(int coins)
    {
        // Pay calls this after its guard against a second payment, and before it grants the coins.
        _gameplayTasksService.RewardTask(_gameplayTask.TaskID);
        Analytics.SendTaskRewardTakedEvent(_gameplayTask.TaskID, coins);
    }

    protected override void EachFrame() => _rewardValue.Text = $"{MultipliedReward}";

    private void ActivateRoulette()
    {
        _slider.Value = 0f;
        // The value is a duration, so a larger one slows the pointer down.
        sequence = Tween.To(() => _slider.Value, value => _slider.Value = value, 1f, _rouletteSpeed)
            .Eased(Ease.Linear).Looped(kind: LoopKind.BackAndForth).Of(this);
    }

    private void DeactivateRoulette() => sequence?.Kill();
}
