namespace Tarnwick.Toolkit.Sensors;

using Tarnwick.Engine.Physics;

/// <summary>Detects what is inside the trigger colliders of its own object, so it moves and scales as they do.</summary>
public sealed class TriggerSensor : Sensor
{
    /// <summary>A collider is listed once for each of our triggers that it is in.</summary>
    private readonly List<Collider> _inside = [];

    protected override void WhenTriggerEntered(Collider other)
    {
        _inside.Add(other);
        PulseSoon();
    }

    protected override void WhenTriggerLeft(Collider other)
    {
        _inside.Remove(other);
        PulseSoon();
    }

    protected override void WhenDisabled()
    {
        // A hidden trigger touches nothing, and is told anew what is in it when it is shown.
        if (!SceneObject.IsActiveInScene)
            _inside.Clear();

        base.WhenDisabled();
    }

    protected override void Gather()
    {
        _inside.RemoveAll(static collider => !collider.IsAlive() || !collider.IsRunning);
        foreach (Collider collider in _inside)
            Offer(collider);
    }
}
