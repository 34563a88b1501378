namespace OstrelSDK.Module.Debug.DebugPanel;

using Tarnwick.Engine.UI;

/// <summary>Follows the pointer that drags it. It is on no template.</summary>
public sealed class Draggable : Component, IDragTarget
{
    public void Dragged(PointerEvent pointer) => Transform.Position = new Vector3(pointer.Position, Transform.Position.Z);
}
