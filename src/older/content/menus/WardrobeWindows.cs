namespace Tarnwick.Data.Older;

using Tarnwick.Data.Menus;
using Tarnwick.Data.Older.Characters;
using Tarnwick.Data.People;
using Tarnwick.Data.People.Clips;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The skins, the windows that show them, and the figure on the menu's stage that wears them.</summary>
internal static class WardrobeWindows
{
    private const string Folder = "StaticData/Skins";
    private const float CardWidth = 108f;
    private const float CardHeight = 132f;

    private static readonly (SkinID Skin, string Name)[] Skins =
    [
        (SkinID.Player, "Everyman"), (SkinID.Dummy, "Dummy"), (SkinID.Fighter, "Boxer"), (SkinID.Driver, "Racer"), (SkinID.Pilot, "Pilot"),
        (SkinID.Guardian, "Officer"), (SkinID.Soldier, "Soldier"), (SkinID.ForestSoldier, "Ranger"), (SkinID.Juggernaut, "Juggernaut"),
        (SkinID.SandJuggernaut, "Sandstorm"), (SkinID.Zombie, "Zombie"), (SkinID.Meatbody, "Sausage"), (SkinID.RichDummy, "Tycoon"),
        (SkinID.GoldenBoy, "Golden boy"),
    ];

    public static Pose ModelView { get; } = new(new Vector3(-0.75f, 1.45f, -3.3f), Quaternion.FromAngles(3f, 3f, 0f));

    public static void Register()
    {
        foreach ((int place, (SkinID skin, string name)) in Skins.Index())
            Assets.ByPath.Register($"{Folder}/{place:00}", () => Describe(skin, name));

        OlderCatalogue.RegisterWindow<UIWardrobeWindow>(Wardrobe);
        OlderCatalogue.RegisterWindow<UIPlayerAppearanceWindow>(Appearance);
        Assets.ByAddress.Register(nameof(UIWardrobeCharacterSkinButton), Card);
    }

    public static void AddModel(SceneObject owner)
    {
        RigAnimator figure = Mannequin.Plain.AddTo(owner);
        owner.Add(new Performer { _player = figure.Require<ClipPlayer>(), _routine = WalkClips.Idle });

        Transform meshes = figure.Transform.Find(Mannequin.MeshesName)!;
        SkinnedVisual bare = meshes.Find(Mannequin.BodyName)!.Require<SkinnedVisual>();
        bare.SceneObject.SetActive(false);
        var presentor = new PlayerSkinPresentor();
        foreach ((SkinID skin, Mannequin look) in SkinKits.All)
        {
            SceneObject worn = meshes.SceneObject.AddChild($"{skin}");
            worn.SetActive(false);
            look.Body.AddTo(worn, [.. bare.Bones.OfType<Transform>()]);
            presentor.playerSkins[skin] = [worn];
        }

        owner.Add(presentor);
    }

    private static CharacterSkin Describe(SkinID skin, string name) => new()
    {
        ID = $"Skin{skin}",
        SkinID = skin,
        ResourceName = name,
        UIIcon = OlderCatalogue.Picture($"Skin{skin}", new Portrait { Subject = () => Sitter(skin), Angles = new Vector3(8f, 200f, 0f) }),
    };

    private static SceneObject Sitter(SkinID skin)
    {
        var sitter = new SceneObject($"{skin}");
        SkinKits.All[skin].AddTo(sitter);
        return sitter;
    }

    /// <summary>It keeps to the left, so that the figure on the stage stays in view.</summary>
    private static SceneObject Wardrobe()
    {
        var grid = new UIWardrobeSkinsGrid();
        var wardrobe = new UIWardrobeWindow { _UIWardrobeSkinsGrid = grid };
        WindowNode window = Ui.Window("Wardrobe", 640f,
                Ui.ScrollGrid(CardWidth, CardHeight).Grow().As(out ScrollView cards),
                Ui.Actions(Ui.Button("Wear it", Icons.Check).Primary().AsButton(out grid._applyButton)))
            .WithTools(Ui.Button("Gallery", Icons.Picture).Small().AsButton(out wardrobe._appearanceButton))
            .Tall(600f).Background(Color.Clear, 0f);
        window.Frame.At(Spot.Left, Theme.HugeGap);
        grid._buttonsRoot = cards.Content.Transform;
        return window.With(grid).AsWindow(wardrobe);
    }

    private static SceneObject Card()
    {
        ButtonNode card = Ui.Card();
        Node worn = Ui.Badge("WORN", Theme.Success).At(Spot.TopRight, Theme.SmallGap);
        return card.Holding(worn)
            .AsButton(new UIWardrobeCharacterSkinButton { _avatar = card.Icon, _name = card.Caption, _applyedDot = worn });
    }

    private static SceneObject Appearance()
    {
        IEnumerable<Node> bodies = Assets.ByPath.LoadAll<CharacterSkin>(Folder).Select(skin => Ui.Picture(skin.UIIcon));
        Node gallery = Ui.Grid(CardHeight, CardHeight, bodies).Columns(7).Padding(Theme.Gap, Theme.Gap).Background(Theme.Raised);
        Node<ColorPicker> picker = ColorPicker.Compose();
        var selector = new UIColorSelectorPanel { _colorPicker = picker };
        var backdrop = new BackdropTint { _selector = selector, _backdrop = gallery.SceneObject.Require<Image>() };

        return Ui.Window("Gallery", 1060f,
                Ui.Heading("").As(out Label category),
                gallery.AsPanel(new UIPlayerSkinsPanel(), out UIPlayerSkinsPanel skins),
                picker.AsPanel(selector))
            .WithTools(Ui.Button("Backdrop", Icons.Palette).Small().OnClick(backdrop, static own => own.Choose()))
            .With(backdrop)
            .AsWindow(new UIPlayerAppearanceWindow { _selectedCategoryName = category, _BodyCharacterSkinPanel = skins });
    }
}
