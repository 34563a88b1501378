namespace CodeBase.Gameplay.Crafts;

/// <summary>A spinning blade. What its cuts do is up to its reactors.</summary>
public sealed class CircularSaw : BladedModule
{
    public override string Name => "CIRCULAR SAW";

    public override void StopInteract()
    {
        // Unlike the engines, a saw runs on.
    }
}
