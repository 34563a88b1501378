/*
 * Runs an endless loop while enabled: the coin is hidden for 30 real seconds, shown for 10, then
 * shrunk away. Show and Hide attach and detach the click handler, and a click starts a reward
 * video through CoinGiver and hides the coin early. PutAway, which deactivates both parts, serves
 * as the starting state, the end of the shrink and the cleanup on disable.
 */
using Tarnwick.Toolkit.Tweens;

/// <summary>A coin that pops up now and then, and pays out for a video.</summary>
public sealed class UICatchCoinButtonAnimator : Component
{
    private const int Coins = 200;
    private const float HiddenSeconds = 30f;
    private const float ShownSeconds = 10f;
    private const float PopSeconds = 0.3f;
    private const float SmallestScale = 0.1f;
    private const float PulseScale = 1.1f;
    private const float PulseSeconds = 1f;
    private const float TurnSeconds = 3f;

    public Transform Image = null!;
    public Transform Root = null!;
    public UIButton Button = null!;

    private CoinGiver _coins = null!;
    private Routine? _offering;

    public void Construct(CoinGiver coins) => _coins = coins;

    protected override void WhenEnabled()
    {
        PutAway();
        _offering = StartRoutine(Offer());
    }

    protected override void WhenDisabled()
    {
        _offering?.Stop();
        Button.ButtonClicked -= Catch;
        // Ends a pop or shrink still running on the component's own Transform, since PutAway kills
        // the tweens of Root and Image only.
        Tween.KillAll(Transform);
        PutAway();
    }

    private IEnumerator<Wait> Offer()
    {
        while (true)
        {
            yield return Wait.RealSeconds(HiddenSeconds);
            Show();
            yield return Wait.RealSeconds(ShownSeconds);
            Hide();
        }
    }

    private void Show()
    {
        // Finishes tweens left on Transform before its scale is reset, so that an earlier shrink
        // does not work against the new pop.
        Tween.CompleteAll(Transform);
        (Transform.LocalScale, Image.LocalScale) = (new Vector3(SmallestScale), Vector3.One);
        Transform.TweenScale(Vector3.One, PopSeconds);
        Button.ButtonClicked += Catch;
        Root.SceneObject.SetActive(true);
        Image.SceneObject.SetActive(true);
        Image.TweenScale(new Vector3(PulseScale), PulseSeconds).Looped(kind: LoopKind.BackAndForth);
        Root.TweenTurn(new Vector3(0f, 0f, 360f), TurnSeconds).Eased(Ease.Linear).Looped();
    }

    private void Hide()
    {
        // After a click this runs a second time when the loop's 10 seconds end; removing a handler
        // that is no longer attached does nothing.
        Button.ButtonClicked -= Catch;
        Transform.TweenScale(new Vector3(SmallestScale), PopSeconds).Then(PutAway);
    }

    private void PutAway()
    {
        foreach (Transform part in (Transform[])[Root, Image])
        {
            // The pulse and the turn loop without end, so they have to be killed here.
            Tween.KillAll(part);
            part.SceneObject.SetActive(false);
        }
    }

    private void Catch(UIButton button)
    {
        _coins.AfterVideo(() => _coins.Grant(Coins, isBonus: true, CoinsReceivedType.PopUp).Unawaited());
        Hide();
    }
}
