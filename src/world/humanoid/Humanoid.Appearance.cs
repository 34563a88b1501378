/*
 * Changes how a humanoid looks: its skin, by copying meshes and materials onto body and limbs, and
 * a stickman's identity and face picture. The race and random variants narrow the list of skins
 * and meet in TrySetOneOf, which checks and picks before SetSkin copies. SetStickmanAll sets
 * identity, face and icon, and makes the aim sensor leave out stickmen with the same id.
 */
namespace Core.Systems.InteractableSystem;

using System.Diagnostics.CodeAnalysis;
using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;

// Skins, and the drawn face of a user-made stickman.
public partial class Humanoid
{
    [Authored] internal SkinnedVisual? _skinMeshRenderer;
    [Authored] internal List<HumanoidSkin> _skins = [];
    [Authored] internal Transform _faceTransform = null!;
    [Authored] internal MeshVisual _faceFrontRenderer = null!;
    [Authored] internal MeshVisual _faceBackRenderer = null!;

    public IReadOnlyList<HumanoidSkin> Skins => _skins;

    /// <summary>The skin applied last; none while the body has its template's own look.</summary>
    public HumanoidSkin? Skin { get; set; }

    /// <summary>
    /// A skin needs a body renderer to be copied onto, so a filled list alone is not enough.
    /// </summary>
    public bool HasSkins => _skinMeshRenderer is not null && _skins.Count > 0;

    public Guid StickmanId { get; set; }

    public string StickmanName { get; set; } = "";

    public Sprite? FaceIcon { get; set; }

    public bool IsStickman => StickmanId != Guid.Empty;

    public Texture? FaceTexture => _faceFrontRenderer.Material?.Texture;

    /// <summary>A stickman's key, which also names its folder and its mod.</summary>
    public static string MakeStickmanFullName(string name, string id) => $"SM+{name}+{id}";

    /// <summary>
    /// The D format writes an id as 36 characters with hyphens, so Bob's key is SM+Bob+ followed by
    /// those.
    /// </summary>
    public static string MakeStickmanFullName(string name, Guid id) => MakeStickmanFullName(name, id.ToString("D"));

    public string MakeStickmanFullName() => MakeStickmanFullName(StickmanName, StickmanId);

    public void SetStickmanAll(Guid id, string name, Texture faceTexture, Sprite? faceIcon)
    {
        SetIdentity(id, name);
        SetFace(faceTexture);
        FaceIcon = faceIcon;
        // SetIdentity alone hands the sensor the id without switching the comparison on.
        AimTargetsSensor.StickmanCheckIsEnabled = true;
    }

    public void SetIdentity(Guid id, string name)
    {
        (StickmanId, StickmanName) = (id, name);
        AimTargetsSensor.StickmanCheckStickmanId = id;
    }

    /// <summary>Shows a picture for a face, as wide as the face is and as tall as its shape asks.</summary>
    public void SetFace(Texture texture)
    {
        // Compares with the front face only. Returning here also leaves the scale and visibility
        // as they were.
        if (texture == FaceTexture)
        {
            Log.Error($"Trying to set same face texture for humanoid {SceneObject.Name}.");
            return;
        }

        _faceFrontRenderer.OwnMaterial().Texture = _faceBackRenderer.OwnMaterial().Texture = texture;
        Vector3 scale = _faceTransform.LocalScale;
        // On a face with X 0.5, a picture 200 wide and 100 tall gives Y 0.25. Multiplying by X
        // first keeps the calculation in floating point; 100 / 200 in whole numbers would give 0.
        _faceTransform.LocalScale = scale with { Y = scale.X * texture.Height / texture.Width };
        _faceTransform.SceneObject.SetActive(true);
    }

    public void SetSkin(HumanoidSkin skin)
    {
        Skin = skin;
        Copy(skin.Renderer, _skinMeshRenderer);
        // Limb renderers pair with injury limbs by index, so a skin may have fewer than there are
        // limbs but not more.
        for (int i = 0; i < skin.LimbRenderers.Count; i++)
            Copy(skin.LimbRenderers[i], _injuryLimbs[i].SkinnedMeshRenderer);

        static void Copy(SkinnedVisual from, SkinnedVisual? to)
        {
            // A missing target is skipped, so a limb without a renderer does no harm.
            to?.Mesh = from.Mesh;
            // The list is copied, so that exchanging a material on the body does not alter the
            // skin.
            to?.Materials = [.. from.Materials];
        }
    }

    public void TrySetDefaultSkin()
    {
        if (HasSkins)
            SetSkin(_skins[0]);
    }

    public bool TryFindSkinByRace(Race race, [NotNullWhen(true)] out HumanoidSkin? skin) =>
        (skin = _skins.Find(candidate => candidate.Race == race)) is not null;

    /// <summary>
    /// A list of one makes the pick certain, while the check for HasSkins still applies.
    /// </summary>
    public bool TrySetSkinByRace(Race race) => TryFindSkinByRace(race, out HumanoidSkin? skin) && TrySetOneOf([skin]);

    public bool TrySetRandomSkin() => TrySetOneOf(_skins);

    /// <summary>
    /// The races may be enumerated once per skin, so pass a sequence that can be walked repeatedly.
    /// </summary>
    public bool TrySetRandomSkinFrom(IEnumerable<Race> races) => TrySetOneOf(_skins.FindAll(skin => races.Contains(skin.Race)));

    private bool TrySetOneOf(List<HumanoidSkin> skins)
    {
        // The pick needs at least one candidate; false tells the caller that the look is
        // unchanged.
        if (!HasSkins || skins.Count == 0)
            return false;

        SetSkin(Chance.Pick(skins));
        return true;
    }
}
