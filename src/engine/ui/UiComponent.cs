namespace Tarnwick.Engine.UI;

/// <summary>A component that works on its object's <see cref="UiRect"/>, and adds one if there is none.</summary>
public abstract class UiComponent : Component
{
    private UiRect? _rect;

    public UiRect Rect => _rect ??= SceneObject.GetOrAdd<UiRect>();

    protected override void WhenEnabled() => Rect.Invalidate();

    protected override void WhenDisabled() => _rect?.Invalidate();

    /// <summary>Stores a value that the layout depends on. Returns whether it differs from the old one.</summary>
    protected bool Change<T>(ref T stored, T value)
    {
        if (EqualityComparer<T>.Default.Equals(stored, value))
            return false;

        stored = value;
        if (IsRunning)
            Rect.Invalidate();

        return true;
    }
}
