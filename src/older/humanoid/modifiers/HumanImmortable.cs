/*
 * Switches harm off by making the objects of the health container and of the dismemberment's
 * parent inactive, and sets the container's own flag as well. Both directions meet in Protect,
 * which keeps IsImmortal and that flag equal, while ImmortalGlow changes the look.
 */
using Game.DamageSystem;
using Game.DismembermentSystem;
using Game.InteractiveSystem;

/// <summary>Keeps a character from being hurt or torn.</summary>
public sealed class HumanImmortable : Capability, IImmortable
{
    [Authored] internal Dismemberment _dismemberment = null!;
    [Authored] internal HealthContainer _healthContainer = null!;
    [Authored] internal MeshRenderersContainer _meshRenderersContainer = null!;

    public override string Name => "IMMORTABLE";

    public bool IsImmortal { get; private set; }

    public void SetImmortal()
    {
        if (IsImmortal)
            return;

        ImmortalGlow.Show(_meshRenderersContainer);
        Protect(true);
    }

    public void SetNotImmortal()
    {
        // Runs without a guard, so a call on a mortal character still makes both objects active.
        ImmortalGlow.Hide(_meshRenderersContainer);
        Protect(false);
    }

    private void Protect(bool isImmortal)
    {
        _dismemberment.Transform.Parent!.SceneObject.SetActive(!isImmortal);
        _healthContainer.SceneObject.SetActive(!isImmortal);

        // An inactive container still counts the damage that it is handed.
        IsImmortal = _healthContainer.Immortal = isImmortal;
    }
}
