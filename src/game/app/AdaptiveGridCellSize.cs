using Tarnwick.Engine.UI;

/// <summary>Sizes a grid's cells by the grid's width, once the frame's layout has settled.</summary>
public sealed class AdaptiveGridCellSize : Component
{
    [Authored] internal SceneObject _container = null!;

    /// <summary>The grid's width over a cell's width.</summary>
    [Authored] internal float _width = 3f;

    /// <summary>The grid's width, too, over a cell's height.</summary>
    [Authored] internal float _height = 4.2f;

    /// <summary>A grid that is hidden is sized when it is next shown.</summary>
    public void UpdateCellSize()
    {
        if (IsRunning)
            StartRoutine(ResizeAtEndOfFrame());
    }

    protected override void WhenEnabled() => UpdateCellSize();

    private IEnumerator<Wait> ResizeAtEndOfFrame()
    {
        yield return Wait.EndOfFrame;
        float width = _container.Require<UiRect>().Width;
        _container.Require<GridLayout>().CellSize = new Vector2(width / _width, width / _height);
    }
}
