/*
 * Sets the root's scale to 6 or back to 1, and the flag with it, so that the two agree.
 */
using Game.DamageSystem;
using Game.InteractiveSystem;

/// <summary>Makes a giant of a living creature, and back.</summary>
public sealed class SkibidiTitanable : Capability, ITitanable
{
    private const float TitanScale = 6f;

    [Authored] internal Transform _root = null!;
    [Authored] internal HealthContainer _healthContainer = null!;

    public override string Name => "TITANABLE";

    public bool isTitan { get; private set; }

    public void Titanize() => Resize(toTitan: true);

    public void Untitanize() => Resize(toTitan: false);

    private void Resize(bool toTitan)
    {
        // Once health has ended neither changes, so a dead titan stays large. The scale is
        // absolute: a root that began at 2 would come back as 1.
        if (!_healthContainer.IsHealthEnded)
            (isTitan, _root.LocalScale) = (toTitan, new Vector3(toTitan ? TitanScale : 1f));
    }
}
