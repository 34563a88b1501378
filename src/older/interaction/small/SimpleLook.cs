using Game.InteractiveSystem;

/// <summary>Turns a transform to face a point.</summary>
public sealed class SimpleLook : Capability, ILookable
{
    [Authored] internal Transform _root = null!;

    public override string Name => "SIMPLE LOOK";

    public void LookAt(Vector3 point) => _root.LookAt(point);

    void ILookable.LookInput(Vector3 input)
    {
    }
}
