using CodeBase.Gameplay.Entities._Base;

/// <summary>Blows up the vehicle above it when the core beside it is shot or battered to death.</summary>
public sealed class ExplodesWithCore : Component
{
    protected override void WhenCreated() => Require<DamageableCore>().Destroyed += () => GetInParents<Vehicle>()?.Explode();
}
