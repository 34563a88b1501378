namespace Core.Systems.InteractableSystem;

/// <summary>Keeps a drip on a stump. It cannot be the stump's child, whose scale is zero.</summary>
public sealed class DynamicBloodDrops : Component
{
    public Transform? Target { get; set; }

    protected override void AfterUpdates()
    {
        if (Target.IsAlive())
            Transform.Position = Target.Position;
    }
}
