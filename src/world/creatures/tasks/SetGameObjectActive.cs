/*
 * Sets an object's active state from a graph variable, then ends at once so the graph can move on.
 */
using Tarnwick.Toolkit.Graphs;

/// <summary>Activates or deactivates an object.</summary>
public sealed class SetGameObjectActive : GraphAction
{
    internal Variable<SceneObject> _gameObject = new();
    internal Variable<bool> _isActive = new();

    protected override void WhenStarted()
    {
        _gameObject.Value.SetActive(_isActive.Value);
        End();
    }
}
