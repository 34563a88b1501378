/*
 * Sets up the living scene behind the main menu. Build makes the stage object, puts two fighters
 * in a turned ring, a fan at the side and a flyer on a rotating pivot, and each of them goes
 * through Cast, which joins a mannequin, a place and a looping routine. The mannequins and clips
 * are kept in static members, so they are made once and used again if the stage is built again.
 */
namespace Tarnwick.Data.Menus;

using Tarnwick.Data.Locations;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.People;
using Tarnwick.Data.People.Clips;
using Tarnwick.Data.Posing;
using Tarnwick.Engine.Animation;
using Tarnwick.Toolkit.Tweens;
using static Tarnwick.Data.People.Clips.BodySide;
using static Tarnwick.Data.People.Clips.Posture;
using static Tarnwick.Data.Posing.Gait;

/// <summary>What goes on behind the main menu: a sparring match on the stage, a fan who cheers it, and someone flying rounds.</summary>
internal static class MenuStage
{
    /// <summary>
    /// The distance between the fighters. Each stands half of it from the ring's centre, at -0.61
    /// and 0.61.
    /// </summary>
    private const float Reach = 1.22f;
    private const float RoundSeconds = 7f;

    private static Mannequin Challenger { get; } = new(new PersonLook
    {
        Physique = Physique.Strong,
        Skin = Color.Hex(0xA86F4C),
        Hair = Palette.Black,
        HairStyle = HairStyle.Curly,
        Expression = Expression.Stern,
        Top = Palette.Blue,
        SleevesTo = People.Landmarks.Collar,
        Trousers = Palette.White,
        Shoes = Palette.Navy,
        Gloves = Palette.Blue,
    });

    private static Mannequin Champion { get; } = new(new PersonLook
    {
        Physique = Physique.Curvy,
        Hair = Palette.Copper,
        HairStyle = HairStyle.Ponytail,
        Top = Palette.Red,
        Trousers = Palette.Charcoal,
        Shoes = Palette.White,
        Gloves = Palette.Red,
    });

    private static Mannequin Fan { get; } = new(new PersonLook
    {
        Physique = Physique.Stout,
        HairStyle = HairStyle.Bald,
        FacialHair = FacialHair.Beard,
        Top = Palette.Yellow,
        Trousers = Palette.Teal,
    });

    private static readonly Mannequin Flyer =
        new(new PersonLook { Top = Palette.Purple, Trousers = Palette.Purple, Shoes = Palette.Yellow });

    /// <summary>
    /// Baked at first use and then kept. The hips swing by 0.025 around a height of -0.06, so the
    /// knees stay slightly bent; both fighters play this one clip.
    /// </summary>
    private static MotionClip Bobbing => field ??= ClipDraft.Idle("Bobbing", 0.6f, phase => Guard
        .Hips(0, -0.06f + 0.025f * Wave(phase), 0, lean: 4, twist: 12)).Bake();

    /// <summary>
    /// The arms move against each other: when Wave gives 1, the left is at 157 and the right at
    /// 113. The hips use twice the phase for their height, so the body bounces twice for each sway
    /// to the side.
    /// </summary>
    private static MotionClip Cheering => field ??= ClipDraft.Idle("Cheering", 1.1f, phase => Stand
        .Hips(0.03f * Wave(phase), -0.05f + 0.035f * Wave(2 * phase), 0).Back(lean: -4, tilt: 7 * Wave(phase)).Head(nod: -6)
        .Arm(Left, 135 + 22 * Wave(phase), 26, 48 - 34 * Wave(phase)).Arm(Right, 135 - 22 * Wave(phase), 26, 48 + 34 * Wave(phase))
        .Grip(1f)).Bake();

    private static MotionClip Banking => field ??= AirClips.Soar(turn: 0.7f);

    public static void Build()
    {
        var stage = new SceneObject("Stage");
        // The ring is turned as a whole, so the fighters can be placed along its own z axis and
        // still face each other, whatever its angle.
        SceneObject ring = stage.AddChild("Ring", new Vector3(0.1f, MenuScenery.StageHeight, -0.9f), Quaternion.FromAngles(0, 78, 0));
        // Sparring needs both performers, so they are cast inside its initializer. A yaw of 0
        // against 180 turns them towards each other.
        stage.Add(new Sparring
        {
            _attacker = Cast(Champion, ring, new Vector3(0, 0, -Reach / 2), yaw: 0, Bobbing),
            _defender = Cast(Challenger, ring, new Vector3(0, 0, Reach / 2), yaw: 180, Bobbing),
        });
        Cast(Fan, stage, new Vector3(-1.5f, MenuScenery.StageHeight, 1.3f), yaw: 155, Cheering);

        // The empty pivot marks the centre of the flight. The flyer hangs 3.5 to its side, so
        // turning the pivot draws a circle of that radius at a height of 3.1.
        SceneObject orbit = stage.AddChild("Orbit", new Vector3(2.5f, 3.1f, 8f));
        Cast(Flyer, orbit, new Vector3(-3.5f, 0, 0), yaw: 0, Banking);
        // A full turn ends where it began, and linear easing keeps the speed even, so the loop
        // shows no seam. One round takes 7 seconds.
        orbit.Transform.TweenTurn(new Vector3(0, 360, 0), RoundSeconds).Eased(Ease.Linear).Looped();
    }

    /// <summary>
    /// Place and yaw are relative to the parent, which is why the fighters follow the ring and the
    /// flyer the orbit. The mannequin has to be added first, because its ClipPlayer is what the
    /// Performer plays the routine on.
    /// </summary>
    private static Performer Cast(Mannequin mannequin, SceneObject parent, Vector3 place, float yaw, MotionClip routine)
    {
        SceneObject person = parent.AddChild("Performer", place, Quaternion.FromAngles(0, yaw, 0));
        return person.Add(new Performer { _player = mannequin.AddTo(person).Require<ClipPlayer>(), _routine = routine });
    }
}
