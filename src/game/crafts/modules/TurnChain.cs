namespace CodeBase.Gameplay.Crafts;

using Tarnwick.Toolkit.Tweens;

/// <summary>A powered hinge, which swings whatever is built on it through a fixed angle and back.</summary>
public sealed class TurnChain : CapabilityModule, IToggle
{
    /// <summary>The bracket. It is turned back by as much as the body swings, and so stays put on the craft.</summary>
    [Authored] internal Transform _modelRoot = null!;
    [Authored] internal float _duration = 1f;
    [Authored] internal float _angle = 90f;
    [Authored] internal Axis _axis;
    [Authored] internal bool _openOnStart;

    private Quaternion _startRotation = Quaternion.Identity;

    public override string Name => "TURN CHAIN";

    /// <summary>Changes when a swing ends, not when it begins.</summary>
    public bool IsActive { get; private set; }

    public void Open() => Swing(0f, _angle).Then(() => IsActive = true);

    public void Close() => Swing(_angle, 0f).Then(() => IsActive = false);

    public void Toggle()
    {
        if (IsActive)
            Close();
        else
            Open();
    }

    protected override void WhenStarted()
    {
        _startRotation = Transform.LocalRotation;
        if (_openOnStart)
            Open();
    }

    private Tween Swing(float from, float to) => Tween.To(() => from, SetAngle, to, _duration).Of(this);

    private void SetAngle(float degrees)
    {
        Mount?.SetTargetRotationLocal(_startRotation * Quaternion.Around(ModuleAlignment.DirectionOf(_axis), degrees), _startRotation);
        _modelRoot.LocalAngles = new Vector3(-degrees, 0f, 0f);
    }
}
