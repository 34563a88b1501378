/*
 * Dresses a wearer in skinned meshes built from ClothData, while the garment itself is hidden, its
 * body kinematic and out of collisions. Equip does nothing on a worn piece, nor Unequip on one
 * that is not worn, and _meshesRoot holds what was built in between. Unequip shows the garment but
 * leaves its body frozen; Humanoid.TakeOffCloth frees it afterwards.
 */
namespace Core.Systems.InteractableSystem;

using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Impacts;
using Tarnwick.Toolkit.Painting;

/// <summary>A piece of clothing. While it is worn the entity lies hidden and frozen, and meshes on the wearer stand in for it.</summary>
public class Cloth : InteractableObject, IEquippable
{
    [Authored] internal Body _rigidbody = null!;

    [Authored] internal SoundClip? _wearAudio;

    [Authored] private SceneObject? _meshesRoot;

    public event Action? OnEquip;

    public event Action? OnUnequip;

    public ClothData ClothData { get; set; } = new();

    public bool IsEquipped { get; private set; }

    public void Equip(EquipData equipData)
    {
        if (IsEquipped)
            return;

        _meshesRoot = equipData.MeshesRoot.SceneObject.AddChild($"{SceneObject.Name}_enquiped");
        foreach ((Mesh mesh, List<Material> materials) in ClothData.Datas)
        {
            SceneObject worn = _meshesRoot.AddChild(mesh.AssetName);
            // The meshes are skinned to the wearer's skeleton, so the bones must come in the order
            // their weights expect.
            var skin = new SkinnedVisual { Mesh = mesh, Materials = [.. materials], Bones = [.. equipData.Bones] };
            worn.Add(skin).RootBone = worn.Transform;
            worn.Add<PaintSurface>();
        }

        (_rigidbody.IsKinematic, _rigidbody.DetectsCollisions) = (true, false);
        Hide();
        IsEquipped = true;
        EffectPool.PlaySound(_wearAudio, equipData.MeshesRoot.Position);
        OnEquip?.Invoke();
    }

    public void Unequip()
    {
        if (!IsEquipped)
            return;

        // The meshes may already have gone with the wearer.
        _meshesRoot.IfAlive()?.Destroy();
        _meshesRoot = null;
        Show();
        IsEquipped = false;
        OnUnequip?.Invoke();
    }

    /// <summary>Marks the meshes on the wearer. The marks come off with them.</summary>
    public void Paint(PaintData paint) => _meshesRoot.IfAlive()?.GetAllInChildren<PaintSurface>().ForEach(paint.PaintOn);

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        // Without this a destroyed garment would stay visible on its wearer.
        _meshesRoot.IfAlive()?.Destroy();
    }
}
