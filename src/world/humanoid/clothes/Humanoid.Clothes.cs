namespace Core.Systems.InteractableSystem;

using Tarnwick.Engine.Physics;

// Dressing and undressing. Two pieces never cover the same part.
public partial class Humanoid
{
    [Authored] internal List<Transform> _bones = [];
    [Authored] internal Transform _meshesRoot = null!;

    private readonly List<Cloth> _clothDatas = [];

    public event Action<Cloth>? ClothEquipped;

    public event Action<Cloth>? ClothUnequipped;

    /// <summary>In the order they were put on.</summary>
    public IReadOnlyList<Cloth> EquippedClothes
    {
        get
        {
            _clothDatas.RemoveAll(cloth => !cloth.IsAlive());
            return _clothDatas;
        }
    }

    public void EquipItem(IEquippable equippable)
    {
        if (equippable is not Cloth { IsEquipped: false } cloth)
            return;

        foreach (Cloth worn in EquippedClothes.Where(worn => worn.ClothData.Parts.Intersect(cloth.ClothData.Parts).Any()).ToList())
        {
            Log.Info($"Trying to remove: {worn.SceneObject.Name}");
            UnEquipItem(worn);
        }

        cloth.Equip(new EquipData(_bones, Transform, _meshesRoot));
        _clothDatas.Add(cloth);
        ClothEquipped?.Invoke(cloth);
    }

    public void EquipNearestCloth()
    {
        if (InteractSensor.InteractableObjects is [IEquippable nearest, ..])
            EquipItem(nearest);
    }

    /// <summary>Drops the piece in front of the wearer, one physics step from now.</summary>
    public void UnEquipItem(Cloth? cloth)
    {
        if (cloth.IsAlive() && SceneObject.IsActiveInScene)
            StartRoutine(TakeOffCloth(cloth));
    }

    /// <summary>Shows each piece again where it was picked up, still frozen. It raises no events.</summary>
    public void UnEquipAll()
    {
        foreach (Cloth cloth in EquippedClothes)
            cloth.Unequip();

        _clothDatas.Clear();
    }

    private IEnumerator<Wait> TakeOffCloth(Cloth cloth)
    {
        Body body = cloth._rigidbody;
        (body.IsKinematic, body.Interpolates, body.DetectsCollisions) = (true, false, false);
        cloth.Transform.Pose = PlaceToDrop(cloth);
        yield return Wait.PhysicsStep;
        if (!cloth.IsAlive())
            yield break;

        cloth.Unequip();
        (body.IsKinematic, body.Interpolates, body.DetectsCollisions) = (false, true, true);
        body.Velocity = body.AngularVelocity = Vector3.Zero;
        if (_clothDatas.Remove(cloth))
            ClothUnequipped?.Invoke(cloth);
    }
}
