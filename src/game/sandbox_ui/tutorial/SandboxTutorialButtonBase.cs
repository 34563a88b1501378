namespace CodeBase.UI;

using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;

/// <summary>A stage that lifts one button over the dimmed screen, points at it and waits until it is pressed.</summary>
public abstract class SandboxTutorialButtonBase : ISandboxTutorialStage, IDisposable
{
    /// <summary>How far the button's sort order lies above that of its window.</summary>
    public const int LiftOrder = 5;

    private const float StartDelay = 0.1f;

    [Authored] internal string _advice = "";

    /// <summary>Presses the button for the player, since the game itself gets no keys during a tutorial.</summary>
    [Authored] internal Key _key;

    private TutorialFinger _tutorialFinger = null!;
    private Component _runner = null!;
    private Routine? _routine;
    private UIButton? _targetButton;
    private Canvas? _canvas;

    public event Action<ISandboxTutorialStage>? StageCompleted;

    public void Prepare(TutorialFinger finger, Component runner) => (_tutorialFinger, _runner) = (finger, runner);

    public virtual void StartStage() => _routine = _runner.StartRoutine(Run());

    public virtual void EndStage()
    {
        Dispose();
        _tutorialFinger.Hide();
        StageCompleted?.Invoke(this);
    }

    /// <summary>Leaves the button as it was found.</summary>
    public void Dispose()
    {
        _routine?.Stop();
        _targetButton?.ButtonClicked -= TargetClicked;
        _canvas.IfAlive()?.DestroyComponentNow();
        (_routine, _targetButton, _canvas) = (null, null, null);
    }

    /// <summary>Asked every frame until it gives the stage's button.</summary>
    protected abstract UIButton? ApplyButton();

    private IEnumerator<Wait> Run()
    {
        // In real time, or a pause would hold the player under the dimming.
        yield return Wait.RealSeconds(StartDelay);
        yield return Wait.Until(() => (_targetButton = ApplyButton()) is { IsRunning: true });

        UIButton target = _targetButton!;
        target.GetInParents<ScrollView>()?.Reveal(target.Button.Rect);
        target.ButtonClicked += TargetClicked;

        int windowOrder = target.GetInParents<Canvas>()!.SortOrder;
        _canvas = target.SceneObject.Add(new Canvas { SortsByItself = true, SortOrder = windowOrder + LiftOrder });
        _tutorialFinger.PointAt(target.Button, _advice, _key);
    }

    private void TargetClicked(UIButton button)
    {
        // An earlier handler of the same click may have ended the tutorial.
        if (_targetButton is not null)
            EndStage();
    }
}
