namespace Tarnwick.Data.People;

using Tarnwick.Data.Modelling;
using Tarnwick.Data.People.Clips;
using Tarnwick.Data.Posing;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Painting;
using static Tarnwick.Data.People.Landmarks;

/// <summary>The meshes of one look, made on first use and shared by everyone who has it, and the animated figure that shows them.</summary>
public sealed class Mannequin(PersonLook look)
{
    public const string AnimatorName = "Animator";
    public const string MeshesName = "Meshes";
    public const string BodyName = "Body";

    private const float TrousersPadding = 0.003f;
    private const float TopPadding = 0.007f;

    // Bare skin runs on a little way under its clothes, so that no gap opens at a hem.
    private const float Tuck = 0.02f;

    private readonly Lazy<Tailoring> _meshes = new(() => new Tailoring(Dress(look)));

    public static Mannequin Plain { get; } = new(new PersonLook());

    public PersonLook Look { get; } = look;

    /// <summary>The whole person. Every look has the same bones in the same order, so one may replace another on a visual.</summary>
    public SkinnedModel Body => _meshes.Value.Body;

    /// <summary>The wound that losing a region leaves on the body.</summary>
    public static PaintPattern StumpOf(PersonLimb limb)
    {
        Vector3 joint = PersonSkeleton.Shape[limb == PersonLimb.Head ? "neck_01" : Tailor.BonesOf(limb)[0]].Position;
        float radius = limb is PersonLimb.LeftLeg or PersonLimb.RightLeg ? 0.15f : 0.11f;
        return new PaintPattern(new PaintMark(joint, radius, Palette.Blood, PaintShape.Hole));
    }

    /// <summary>One region by itself, skinned to the bones of <see cref="Tailor.BonesOf"/>.</summary>
    public SkinnedModel Limb(PersonLimb limb) => _meshes.Value.Limbs[limb];

    /// <summary>Makes the meshes now. Any thread may, so a look's details must be made of nothing but shapes.</summary>
    public void Prepare() => _ = _meshes.Value;

    /// <summary>
    /// Adds "Animator" below an object, with the controller and a clip player. Below that are "Armature" and "Meshes", which holds
    /// the paintable "Body" and an inactive object for each region, named after it.
    /// </summary>
    public RigAnimator AddTo(SceneObject owner)
    {
        SceneObject animated = owner.AddChild(AnimatorName);
        Transform[] bones = PersonSkeleton.Build(animated);
        SceneObject meshes = animated.AddChild(MeshesName);
        SkinnedVisual skin = Body.AddTo(meshes.AddChild(BodyName), bones);
        skin.SceneObject.Add(new PaintSurface());
        skin.AddBlobShadow();
        foreach (PersonLimb limb in Enum.GetValues<PersonLimb>())
            Limb(limb).AddTo(meshes.AddChild($"{limb}"), bones).SceneObject.SetActive(false);

        RigAnimator animator =
            animated.Add(new RigAnimator { HumanBones = PersonSkeleton.HumanBones, Controller = PersonController.Standard });
        PersonController.SetUpLayers(animated.Add(new ClipPlayer { Animator = animator }));
        return animator;
    }

    private static Tailor Dress(PersonLook look)
    {
        Tailor tailor = new Tailor(look.Physique)
            .OnHead(Heads.For(look))
            .Torso(Ground, Waist, look.Trousers, TrousersPadding)
            .Torso(Hem, Collar, look.Top ?? look.Skin, look.Top is null ? 0f : TopPadding)
            .Legs(look.TrousersTo, Waist, look.Trousers, TrousersPadding * 2)
            .Legs(Ground, look.TrousersTo + Tuck, look.Skin, padding: 0f)
            .Hands(look.Gloves ?? look.Skin, padding: 0f)
            .Shoes(look.Shoes, look.Soles, padding: 0f);

        float sleeves = look.Top is null ? Collar : look.SleevesTo;
        tailor.Arms(Ground, sleeves + Tuck, look.Skin, padding: 0f);
        if (look.Top is { } top && sleeves < Collar)
            tailor.Arms(sleeves, Collar, top, TopPadding);

        // Its top goes with the head, so that whoever looks out of the hidden head sees a closed collar.
        tailor.Skin.Along(Shapes.Capsule(0.045f, 0.17f, sides: 12).At(0, 1.545f, -0.004f).Matte(look.Skin), Tuck, "spine_03", "head");
        look.Details?.Invoke(tailor);
        return tailor;
    }

    private sealed class Tailoring(Tailor tailor)
    {
        public SkinnedModel Body { get; } = tailor.Finish(BodyName);

        public Dictionary<PersonLimb, SkinnedModel> Limbs { get; } =
            Enum.GetValues<PersonLimb>().ToDictionary(limb => limb, limb => tailor.Finish($"{limb}", limb));
    }
}
