using Tarnwick.Engine.UI;

/// <summary>Shows its object's text once the scene runs.</summary>
public sealed class activateOnPlay : Component
{
    protected override void WhenStarted() => Require<Label>().IsEnabled = true;
}
