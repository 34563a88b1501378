namespace OstrelSDK.Module.Core;

using Tarnwick.Engine.UI;

/// <summary>Makes the button on its object destroy a target, or else that object. It is on no template.</summary>
public sealed class DestroyButton : Component
{
    [Authored] internal SceneObject? _target;

    protected override void WhenCreated() => Require<Button>().Clicked += () => (_target ?? SceneObject).Destroy();
}
