/*
 * Builds two workbenches: one for single bodies that follow moving targets, each by a different
 * method, and one for posing hands and swapping skins. The first sets up its bricks and hoops
 * through Follower and gives each brick its own kind of pull. The second makes two hands through
 * AddHand and AddFinger, which record an open and a bent pose for each finger before the buttons
 * use them, and a saver and a poser pass one shared pose between the hands.
 */
namespace Tarnwick.Data.Demos.Exhibits;

using Game.HandPosing;
using Tarnwick.Data.Locations;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Older.Characters;
using Tarnwick.Data.People;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;
using static Tarnwick.Data.Demos.Exhibits.Pieces;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;
using HandPose = Core.Systems.InteractableSystem.HandPose;

// Single bodies, and the tools for making templates.
internal static partial class PuppetLab
{
    /// <summary>
    /// Counts the knuckle, so a finger gets two more joints after it.
    /// </summary>
    private const int FingerBones = 3;

    private static void BuildMovingBodies(Stand stand)
    {
        (Body pinned, Transform pinHoop) = Follower("Pin", Red, -3f);
        PinRigidbodyByForce pin = pinned.SceneObject.Add(new PinRigidbodyByForce
        {
            body = pinned,
            moveTo = pinHoop,
            pin = true,
            followPositionStrength = 8f,
            followRotationStrength = 10f,
        });

        (Body eased, Transform easeHoop) = Follower("Lerp", Orange, -1f);
        RigidbodyLerp lerp = eased.SceneObject.Add(new RigidbodyLerp { rigidbody = eased, target = easeHoop, _blend = 2f });

        (Body carried, Transform carryHoop) = Follower("Carry", Green, 1f);
        carried.SceneObject.Add(
            new RigidbodyMoveLocal { Rigidbody = carried, Target = carryHoop, helper = new SceneObject("Helper").Transform });
        // These two are placed by their components instead of by forces, so they are made
        // kinematic. The pin and the joint need a body that stays dynamic.
        carried.IsKinematic = eased.IsKinematic = true;

        (Body sprung, Transform springHoop) = Follower("Joint", Blue, 3f);
        var spring = new AxisDrive(Spring: 120f, Damper: 8f);
        // No connected body is named, and the zero anchor is not worked out from where the brick
        // starts, so the drives measure from the world's origin.
        AxisJoint joint = sprung.SceneObject.Add(new AxisJoint
        {
            FindsConnectedAnchor = false,
            ConnectedAnchor = Vector3.Zero,
            SwapsBodies = true,
            DriveX = spring,
            DriveY = spring,
            DriveZ = spring,
        });
        joint.SetTurns(AxisFreedom.Locked);
        sprung.SceneObject.Add(new SetJointTarget { _configurableJoint = joint, _target = springHoop });

        Body shuttle = Brick("Shuttle", V(1.4f, 0.15f, 0.9f), Purple, V(-3f, 0.15f, 2.5f));
        shuttle.IsKinematic = true;
        shuttle.SceneObject.Add(
            new MoveRB { StartPosition = V(-3f, 0.15f, 2.5f), EndPosition = V(3f, 0.15f, 2.5f), Speed = 1.2f, UseRBMovePosition = true });
        Brick("Passenger", V(0.4f, 0.3f, 0.4f), Yellow, V(-3f, 0.4f, 2.5f));

        stand.View(V(0f, 2.8f, -6f), V(0f, 1.2f, 0f));
        // Only the pin and the lerp can be released; the carried and the jointed brick go on
        // following.
        stand.Offer("Let go", () =>
        {
            pin.StopPinning();
            lerp.StopLerp();
        });
        stand.Offer("Take hold", () =>
        {
            pin.StartPining();
            lerp.StartLerp();
        });
        stand.Offer("Push a ball", () =>
        {
            SceneObject ball = Hurl(Pink, V(-6f, 1.2f, 0f), Vector3.Zero, mass: 2f);
            // Hurl gives the ball no push; AddForce does so as soon as it is enabled, so the ball
            // has to be turned first. The aim rises 2.3 over a run of 6, about 21 degrees.
            ball.Transform.LookAt(V(0f, 3.5f, 0f));
            ball.Add(new ScaleChanger { randomScaleRange = new Vector2(1.2f, 2f) });
            ball.Add(new AddForce { _forceRange = new Vector2(14f, 20f), _addForceOnEnable = true });
        });

        (Body, Transform) Follower(string name, Color color, float x)
        {
            Caption(name, x);
            Transform hoop = Fixture("Hoop", Torus(0.32f, 0.015f).AlongZ().Glow(color), V(x, 1.2f, 0f)).Transform
                .Circling(stand, V(0.55f, 0f, 0f), V(0f, 0.4f, 0.4f), seconds: 3.5f);
            return (Brick(name, V(0.35f, 0.25f, 0.55f), color, hoop.Position), hoop);
        }
    }

    private static void BuildHandsAndSkins(Stand stand)
    {
        // The saver and the poser hold this same object, and that is how a pose gets from one hand
        // to the other: SavePose must write it before ApplyPose reads it.
        var pose = new HandPose();
        Hand model = AddHand("Model hand", -2.1f, Orange), copy = AddHand("Copied hand", -0.7f, Teal);
        HandPoseSaver saver = model.SceneObject.Add(new HandPoseSaver { _hand = model, _pose = pose });
        HandPoser poser = copy.SceneObject.Add(new HandPoser { _hand = copy, _handPose = pose });
        stand.Offer("Fist", model.Bend);
        stand.Offer("Open", model.Relax);
        stand.Offer("Two fingers", () =>
        {
            // Bends all five first, so that only fingers 1 and 2 need raising again. Finger 0 is
            // the thumb, and the opposite tilts of 12 degrees spread the two apart.
            model.Bend();
            foreach ((int index, float tilt) in new[] { (1, -12f), (2, 12f) })
            {
                (model._fingers[index]._bend, model._fingers[index]._tilt) = (0f, tilt);
                model._fingers[index].ApplyPose();
            }
        });
        stand.Offer("Copy the hand", () =>
        {
            saver.SavePose();
            poser.ApplyPose();
        });

        SceneObject root = Place("Dummy", V(0.9f, 0f, 0f), FacingVisitor);
        RigAnimator dummy = Figure(root, SkinID.Dummy, ExhibitMotions.Marching);
        SceneObject spare = root.AddChild("Spare skin", Vector3.Left * 1.1f);
        SkinKits.All[SkinID.Zombie].Body.AddTo(spare.AddChild("Zombie"), PersonSkeleton.Build(spare));
        CharacterFullBodySkinApplyer applier = spare.Add<CharacterFullBodySkinApplyer>();
        stand.Offer("Apply the skin", () =>
        {
            // The dummy's own skin is hidden so that the two do not overlap. Once the applier has
            // been destroyed, IfAlive gives null and a further press applies nothing.
            SkinOf(dummy).IsEnabled = false;
            applier.IfAlive()?.ApplySkin();
        });
    }

    /// <summary>An artist's hand on a plinth. Its fingers run along +Z, which is turned upwards, and curl towards the visitor.</summary>
    private static Hand AddHand(string name, float x, Color color)
    {
        Caption(name.Split(' ')[0], x, z: -0.7f);
        Fixture("Plinth", Structures.Block(0.6f, 0.6f, 0.6f).Matte(White) + Cylinder(0.11f, 0.2f).At(0, 0.68f, 0).Gloss(color),
            V(x, 0f, 0f));
        SceneObject palm = Fixture(name, Box(0.42f, 0.13f, 0.42f, bevel: 0.05f).Gloss(color), V(x, 0.95f, 0f));
        palm.Transform.LocalAngles = V(-90f, 0f, 0f);
        // The fingers are centred by (i - 1.5) * 0.105, which puts them at about -0.158, -0.053,
        // 0.053 and 0.158 across a palm that reaches 0.21 each way.
        float[] lengths = [0.13f, 0.145f, 0.135f, 0.105f];
        Finger[] fingers =
        [
            AddFinger(palm, color, V(-0.19f, 0.02f, -0.08f), yaw: -55f, length: 0.1f),
            .. lengths.Select((length, i) => AddFinger(palm, color, V((i - 1.5f) * 0.105f, 0f, 0.21f), yaw: 0f, length)),
        ];
        return palm.Add(new Hand { _fingers = Array.ConvertAll(fingers, finger => new Hand.PosableFinger { _finger = finger }) });
    }

    private static Finger AddFinger(SceneObject palm, Color color, Vector3 knuckle, float yaw, float length)
    {
        // Each piece is 0.06 longer than the step between joints, so neighbours overlap and no gap
        // opens when the finger bends.
        var segment =
            (Capsule(0.044f, length + 0.06f).AlongZ().At(0, 0, length / 2f).Gloss(color) + Sphere(0.048f).Gloss(White)).ToModel("Finger");
        SceneObject bone = palm.AddChild("Knuckle", knuckle, Quaternion.FromAngles(0f, yaw, 0f));
        Finger finger = bone.Add<Finger>();
        segment.AddTo(bone);
        for (int i = 1; i < FingerBones; i++)
            segment.AddTo(bone = bone.AddChild("Joint", Vector3.Forward * length));

        // The open pose has to be saved while the chain is complete and still straight.
        finger.FindBones();
        finger.SaveRelax();
        // The joints are nested, so their turns add up: three times 78 puts the last one at 234
        // degrees, curled into the palm.
        foreach (Transform joint in finger.Bones)
            joint.LocalRotation *= Quaternion.FromAngles(-78f, 0f, 0f);

        finger.SaveBend();
        // Recording the bent pose left the finger curled, so it is put back to the open one.
        finger.Relax();
        return finger;
    }
}
