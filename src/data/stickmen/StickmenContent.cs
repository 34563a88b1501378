/*
 * Registers what stickmen need with the asset registries and the catalogue. Register is the entry
 * point: it adds the shared body, then the built-in stickmen, then the interface templates and the
 * editor scene. Content is mostly registered as functions under an address or path, and the
 * entities refer to it by that same address. Faces supplies the pictures, PersonTemplate the body,
 * and CreatorScene and CreatorScreen the editor.
 */
namespace Tarnwick.Data.Stickmen;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI;
using CodeBase.UI.Windows;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.People;
using Tarnwick.Data.SandboxUI;
using Tarnwick.Engine.UI;

/// <summary>The stickmen's body, the stickmen that come with the game, and their creator.</summary>
public static class StickmenContent
{
    internal const string BodyAddress = "Stickmen/Body";

    private const float HeadSize = 1.5f;
    private const float FaceWidth = 0.28f;

    /// <summary>
    /// Ids are 32 hexadecimal digits without hyphens, as EntryText demands, and names must be keys
    /// of Faces. The first entry also lends its icon to the body, so reordering the list changes
    /// that icon.
    /// </summary>
    private static readonly (string Id, string Name, ResourceState State, (int Stars, int Likes, int Downloads) Figures)[] BuiltIn =
    [
        ("b2e84f1c7a9d43068c5e1f3b9d7a2c40", "Sunny", ResourceState.Unlocked, (5, 1840, 9260)),
        ("5d17a9c3e6f04b82a4d8c0e7b3f9165a", "Grumbles", ResourceState.Unlocked, (4, 960, 5130)),
        ("e9c05b7d2f8a41369b1d6a4c8e0f7d23", "Shades", ResourceState.Locked, (5, 1430, 7310)),
        ("73f6d2a8c1b945e0b7a3e9d5f2c4086b", "Whiskers", ResourceState.Locked, (4, 720, 3950)),
    ];

    /// <summary>
    /// Made on first use and then shared by later bodies.
    /// </summary>
    private static Mannequin Figure => field ??= new Mannequin(new PersonLook
    {
        Physique = new Physique(Chest: 0.62f, Waist: 0.66f, Hips: 0.8f, Limbs: 0.7f),
        Skin = Palette.Black,
        HairStyle = HairStyle.Bald,
        Expression = Expression.Blank,
        Top = null,
        Trousers = Palette.Black,
        Shoes = Palette.Black,
        Soles = Palette.Black,
    });

    /// <summary>The entry of a stickman that is not made in the creator.</summary>
    public static string EntryText(string id, string name) =>
        new StickmanSaveEntry { Version = StickmanSave.LastVersion, Id = Guid.ParseExact(id, "N").ToString("D"), Name = name }.ToJsonText();

    /// <summary>
    /// Templates are keyed by the class name of their component, so renaming such a class also
    /// changes the address it is found under.
    /// </summary>
    public static void Register()
    {
        RegisterBody();
        foreach ((string id, string name, ResourceState state, (int, int, int) figures) in BuiltIn)
            RegisterBuiltIn(id, name, state, figures);

        Assets.ByAddress.Register(nameof(UISandboxStickmanButton), SavedEntryCards.Build<UISandboxStickmanButton>);
        Assets.ByAddress.Register(nameof(UISandboxVehicleCraftButton), SavedEntryCards.Build<UISandboxVehicleCraftButton>);
        Assets.ByAddress.Register(nameof(UIStickmanSaveSelectorItemButton), CreatorScreen.SelectorRow);
        Assets.ByPath.Register(StickmanCreatorGameplayController.TemplatePath, CreatorScene.Controller);
        Catalogue.RegisterScene(
            new SceneEntity { ID = "c48a1e6d93b2470f8e5c7a0d2b6f4139", Name = "Stickman editor", SceneTag = SceneTag.StickmansEditor },
            CreatorScene.Build);
    }

    /// <summary>
    /// Refers to the icon only by address; the sprite behind it is registered later, by
    /// RegisterBuiltIn. The path lookup returns this one entity each time, whereas the body's
    /// address is given a function that builds a new object.
    /// </summary>
    private static void RegisterBody()
    {
        var body = new CharacterEntity
        {
            ID = "1a6c9e3f5b7d4028a9e4c2b8d0f6e751",
            Name = "Stickman",
            PrefabReference = BodyAddress,
            Icon = FaceIconAddress(BuiltIn[0].Id),
            Excluded = true,
            TargetTags = AimTargetTag.LivingBeing | AimTargetTag.Civilian,
            AIBehaviour = Behaviours.PeopleBehaviours.Civilian,
        };
        Assets.ByAddress.Register(body.PrefabReference.Address!, BuildBody);
        Assets.ByPath.Register(StickmanDatabase.EntityResourcePath, () => body);
    }

    /// <summary>The whole head is enlarged, and not only the face on it, so that whatever is worn on it grows along.</summary>
    private static SceneObject BuildBody()
    {
        SceneObject body = PersonTemplate.Build(new PersonOptions(Figure) { Name = "Stickman", VoicePitch = 1.25f });
        Transform face = body.Require<Core.Systems.InteractableSystem.Humanoid>()._faceTransform;
        // The face is a child of the head, so the two scales multiply: 0.28 * 1.5 gives a face
        // 0.42 wide. Changing HeadSize therefore resizes the face as well.
        face.LocalScale = new Vector3(FaceWidth, FaceWidth, Heads.BlankDepth);
        face.Parent!.LocalScale = new Vector3(HeadSize);
        return body;
    }

    private static string FaceIconAddress(string id) => $"Stickmen/{id}/Icon";

    /// <summary>
    /// Gives the entity three addresses built from its id, then registers the content behind each:
    /// the entry as text, the face as a texture and the icon as a sprite. Face and icon both draw
    /// on the one texture that Faces keeps for the name, and a name it lacks fails only when one of
    /// them is asked for.
    /// </summary>
    private static void RegisterBuiltIn(string id, string name, ResourceState state, (int Stars, int Likes, int Downloads) figures)
    {
        var stickman = new StickmanSaveEntity
        {
            ID = id,
            Name = name,
            Description = "A stickman that comes with the game.",
            ResourceState = state,
            BaseDirectoryPath = name,
            Entry = $"Stickmen/{id}/Entry",
            FaceTexture = $"Stickmen/{id}/Face",
            Icon = FaceIconAddress(id),
            Stars = figures.Stars,
            Likes = figures.Likes,
            Downloads = figures.Downloads,
        };
        // The entity keeps the plain id, while the entry's text carries it with hyphens.
        Assets.ByAddress.Register(stickman.Entry.Address!, () => EntryText(id, name));
        Assets.ByAddress.Register(stickman.FaceTexture.Address!, () => Faces.Named(name));
        Assets.ByAddress.Register(stickman.Icon.Address!, () => Sprite.From(Faces.Named(name)));
        Catalogue.RegisterDescriptor(stickman);
    }
}
