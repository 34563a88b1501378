namespace Pelloran.Ironrut;

/// <summary>Nests the parts of a turret, which are authored side by side: the barrels in the gun, and the gun in the turret.</summary>
public sealed class Turret_Finishing_Unit : Component
{
    public const string TurretBase = "Turret_Base";
    public const string CannonBase = "Cannon_Base";
    public const string BarrelBase = "Barrel_Base";

    public bool Multiple_barrels_Flag;

    /// <summary>For a turret that rides on the one at <see cref="Parent_Transform"/>.</summary>
    public bool Child_Flag;

    public Transform? Parent_Transform;

    protected override void WhenCreated()
    {
        List<Transform> barrels = [.. Transform.Children.Where(child => child.Name == BarrelBase)];
        if (Transform.Find(TurretBase) is not { } turret || Transform.Find(CannonBase) is not { } cannon
            || (barrels.Count == 0 && !Multiple_barrels_Flag))
        {
            Log.Error("'Turret_Finishing_Unit' could not change the hierarchy of the turret.");
            Log.Warning("Make sure the names of 'Turret_Base', 'Cannon_Base' and 'Barrel_Base'.");
            Child_Flag = false;
            return;
        }

        foreach (Transform barrel in Multiple_barrels_Flag ? barrels : barrels[..1])
            barrel.SetParent(cannon);

        cannon.SetParent(turret);
    }

    protected override void WhenStarted()
    {
        if (Child_Flag && Parent_Transform?.Find(TurretBase) is { } carrier)
            Transform.SetParent(carrier);
        else if (Child_Flag)
            Log.Error("'Parent_Transform' for the child Turret is not assigned.");

        DestroyComponent();
    }
}
