namespace CodeBase.Gameplay.Crafts;

using Tarnwick.Toolkit.Tweens;

/// <summary>A piston, which pushes whatever is built on it out by a fixed length and draws it back.</summary>
public sealed class ExpandChain : CraftModule, IToggle
{
    /// <summary>The rod, modelled at its full length.</summary>
    [Authored] internal Transform _modelRoot = null!;
    [Authored] internal float _duration = 1f;
    [Authored] internal float _height = 0.5f;
    [Authored] internal bool _expandOnStart;

    /// <summary>Changes when a stroke ends, not when it begins.</summary>
    public bool IsActive { get; private set; }

    public void Open() => Stroke(0f, _height).Then(() => IsActive = true);

    public void Close() => Stroke(_height, 0f).Then(() => IsActive = false);

    public void Toggle()
    {
        if (IsActive)
            Close();
        else
            Open();
    }

    protected override void WhenStarted()
    {
        if (_expandOnStart)
            Open();
    }

    private Tween Stroke(float from, float to) => Tween.To(() => from, SetLength, to, _duration).OnPhysicsSteps().Of(this);

    private void SetLength(float length)
    {
        Mount?.TargetPosition = Vector3.Down * length;
        _modelRoot.LocalScale = new Vector3(1f, length / _height, 1f);
    }
}
