/*
 * Switches the health container's immortality together with the glow on the creature's renderers,
 * and keeps IsImmortal equal to the container's flag.
 */
using Game.DamageSystem;
using Game.InteractiveSystem;

/// <summary>Keeps a creature from being hurt.</summary>
public sealed class SkibidiImmortable : Capability, IImmortable
{
    [Authored] internal HealthContainer _healthContainer = null!;
    [Authored] internal List<MeshRenderersContainer> _meshRenderersContainers = [];

    public override string Name => "IMMORTABLE";

    public bool IsImmortal { get; private set; }

    public void SetImmortal()
    {
        // Keeps the glow from being shown again on renderers that already have it.
        if (IsImmortal)
            return;

        _meshRenderersContainers.ForEach(ImmortalGlow.Show);
        IsImmortal = _healthContainer.Immortal = true;
    }

    public void SetNotImmortal()
    {
        _meshRenderersContainers.ForEach(ImmortalGlow.Hide);
        // The container's object is made active as well, even if the creature was not immortal
        // before.
        _healthContainer.SceneObject.SetActive(true);
        IsImmortal = _healthContainer.Immortal = false;
    }
}
